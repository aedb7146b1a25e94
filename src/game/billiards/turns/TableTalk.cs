using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// What the game says for the players, such as "Oops, foul!". Nothing of it is sent: every device says it for itself, in its
/// own language.
/// </summary>
public sealed class TableTalk
{
    public Signal<PlayerPhrase> Said { get; } = new();

    public void Say(GamePlayer player, string text) => Said.Send(new(player, text));
}
