using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>The sender of the operator's messages.</summary>
public sealed class SystemPlayer() : Player(new PlayerDto { username = NAME }, "")
{
    public const string NAME = "ZORVANTA STAFF";
}
