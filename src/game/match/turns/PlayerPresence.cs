using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// Whether the player is still at this computer. A player who lets a turn run out is asked, and can play again after answering.
/// </summary>
public sealed class PlayerPresence
{
    public bool IsInDoubt { get; private set; }

    public Signal Changed { get; } = new();

    public void Doubt() => Set(true);

    /// <summary>Called when the player has answered, or when the answer no longer matters.</summary>
    public void Confirm() => Set(false);

    void Set(bool isInDoubt)
    {
        if (IsInDoubt == isInDoubt) return;
        IsInDoubt = isInDoubt;
        Changed.Send();
    }
}
