using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>A phrase that the game says for a player.</summary>
public sealed record PlayerPhrase(GamePlayer Player, string Text);
