using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>Those who run the game, as the sender of their messages.</summary>
public sealed class SystemPlayer() : Player(new PlayerDto { username = NAME }, "")
{
    public const string NAME = "ZORVANTA STAFF";
}
