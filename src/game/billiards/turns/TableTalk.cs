using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Phrases that the game says for the players, such as "Oops, foul!". They aren't sent: each client creates them in its own
/// language.
/// </summary>
public sealed class TableTalk
{
    public Signal<PlayerPhrase> Said { get; } = new();

    public void Say(GamePlayer player, string text) => Said.Send(new(player, text));
}
