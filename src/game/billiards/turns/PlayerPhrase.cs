using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>What a player says to the others without typing. Every device says it for itself, in its own language.</summary>
public sealed record PlayerPhrase(GamePlayer Player, string Text);
