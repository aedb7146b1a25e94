using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// What the players say at the table, typed or not. Every device says the game's own phrases for itself, in its language.
/// </summary>
public sealed class TableTalk
{
    public Signal<PlayerPhrase> Said { get; } = new();

    public void Say(GamePlayer player, string text) => Said.Send(new(player, text));
}
