namespace Zorvanta.Contract.Players;

public static class GiftType
{
    public const string MINISLOTS_FREE_SPIN = "minislots_free_spin";

    /// <summary>The level from which on a player gets the free spins.</summary>
    public const int MINISLOTS_FREE_SPIN_LEVEL = 3;
}
