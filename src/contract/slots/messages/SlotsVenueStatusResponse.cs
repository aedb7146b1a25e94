using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The answer to <see cref="ExtensionRequestTypes.SUPERSLOTS_STATUS"/>.</summary>
public sealed class SlotsVenueStatusResponse : SlotsUserVenueBonus
{
    /// <summary>As written in the request.</summary>
    [SfsConvert("v")] public string Venue { get; set; } = "";

    /// <summary>When the player can get free coins again: a date as JSON.</summary>
    [SfsConvert("nx")] public string NextFreeCoins { get; set; } = "";

    /// <summary>The server's time, a date as JSON.</summary>
    [SfsConvert("rf")] public string ServerTime { get; set; } = "";

    /// <summary>How many of the 20 bonus symbols the player has collected.</summary>
    [SfsConvert("d")] public int Bonus { get; set; }

    [SfsConvert("e")] public float BonusMultiplier { get; set; }
    [SfsConvert("f")] public int FreeCoins { get; set; }
    [SfsConvert("c")] public int Jackpot { get; set; }
}
