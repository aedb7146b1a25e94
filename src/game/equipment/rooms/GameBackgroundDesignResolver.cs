/*
 * Maps the name of a table design to the name of a room, with the blue room for names it does not
 * know.
 */
namespace Zorvanta.Game.Equipment;

/// <summary>Chooses the room for a table.</summary>
public static class GameBackgroundDesignResolver
{
    public const string BLUE_BG_INDEX = "game-bg-basic";
    public const string BROWN_BG_INDEX = "game-bg-browncarpet";
    public const string DARK_BG_INDEX = "game-bg-blackwallpaper";
    public const string WOOD_BG_INDEX = "game-bg-wood";
    public const string NEON_BG_INDEX = "game-bg-neon";
    public const string ROCK_BG_INDEX = "game-bg-rock";
    public const string ICE_BG_INDEX = "game-bg-ice";

    /// <summary>
    /// Matching is exact and case-sensitive, and null also ends in the default. The results serve
    /// as names in RoomDesign.All, where Find can look them up.
    /// </summary>
    public static string Resolve(string tableDesign) => tableDesign switch
    {
        "bminimalorange" or "bmarble" or "belegant" => BROWN_BG_INDEX,
        "bneon" => NEON_BG_INDEX,
        "burban" or "borientnights" or "bpirate" => WOOD_BG_INDEX,
        "blava" => ROCK_BG_INDEX,
        "bice" => ICE_BG_INDEX,
        "belvish" or "bgalaxy" or "btribal" => DARK_BG_INDEX,
        _ => BLUE_BG_INDEX,
    };
}
