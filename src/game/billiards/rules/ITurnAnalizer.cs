using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The rules of a game kind: what the collisions of a shot mean for the match.</summary>
public interface ITurnAnalizer
{
    ITurnRulesResult AnalizeTurn(IReadOnlyList<Collision> collisions);
}
