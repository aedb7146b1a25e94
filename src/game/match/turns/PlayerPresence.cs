using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// Whether somebody sits at this device: whoever lets a turn run out is asked, and has the cue again when he answers.
/// </summary>
public sealed class PlayerPresence
{
    public bool IsInDoubt { get; private set; }

    public Signal Changed { get; } = new();

    public void Doubt() => Set(true);

    /// <summary>He is here, or nobody asks any more.</summary>
    public void Confirm() => Set(false);

    void Set(bool isInDoubt)
    {
        if (IsInDoubt == isInDoubt) return;
        IsInDoubt = isInDoubt;
        Changed.Send();
    }
}
