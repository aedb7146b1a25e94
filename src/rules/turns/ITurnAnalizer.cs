using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>The rules of a game kind: what the collisions of a shot mean for the match. It keeps the players' scores.</summary>
public interface ITurnAnalizer
{
    ITurnRulesResult AnalizeTurn(IReadOnlyList<Collision> collisions);
}
