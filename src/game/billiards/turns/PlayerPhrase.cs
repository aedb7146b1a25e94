using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>What the game says for a player.</summary>
public sealed record PlayerPhrase(GamePlayer Player, string Text);
