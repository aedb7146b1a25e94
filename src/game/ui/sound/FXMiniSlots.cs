namespace Zorvanta.Game.Ui;

/// <summary>The names of the sounds of the mini slots and the bonus cards.</summary>
static class FXMiniSlots
{
    public const string LEVER = "MiniSlots_Lever";

    /// <summary>Loops while the reels turn.</summary>
    public const string SPIN = "MiniSlots_Spin";

    public const string COLUMN_STOP = "MiniSlots_ColumnStop";
    public const string WIN = "MiniSlots_Win";

    /// <summary>A prize that is smaller than the bet.</summary>
    public const string SMALL_WIN = "MiniSlots_Small_Win";

    public const string EPIC_WIN = "MiniSlots_Epic_Win";

    /// <summary>A peg of the turning wheel passes the pointer.</summary>
    public const string ROULETTE = "MiniSlots_Roulette";

    public const string SELECT_CARD = "select_red_card";
    public const string CARD_TURN = "rot_pim";

    public static string SoundOf(int prize, int bet) => prize < bet ? SMALL_WIN : WIN;
}
