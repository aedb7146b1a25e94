/*
 * Replaces named placeholders in texts with numbers taken from the game's rules, so that a text
 * follows the code when a limit changes. FillIn goes through the table Known, whose values are
 * computed once, while the format follows the language at each call.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Rules;

namespace Zorvanta.Game.Ui;

/// <summary>Numbers from the code that any text may contain, as in "up to %longest_name% letters".</summary>
static class Limits
{
    static readonly (string Placeholder, long Value)[] Known =
    [
        ("%shortest_name%", PlayerName.ShortestLength),
        ("%longest_name%", PlayerName.LongestLength),
        ("%shortest_password%", PlayerPassword.ShortestLength),
        ("%longest_password%", PlayerPassword.LongestLength),
        ("%caroms_to_win%", TurnAnalizerCarambole.CARAMBOLES_TO_WIN),
        ("%turns_each%", TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH),
        ("%bonus_steps%", BonusLadder.Steps),
        ("%vip_bonus%", BonusLadder.Vip.BaseCoins / BonusLadder.Regular.BaseCoins),
        ("%premium_bonus%", BonusLadder.Premium.BaseCoins / BonusLadder.Regular.BaseCoins),
        ("%vip_friends%", RelationshipLimits.Friends(new() { vipEnable = true })),
        ("%premium_friends%", RelationshipLimits.Friends(new() { premiumEnable = true })),
        ("%medals_a_month%", RankingMedal.PerMonth),
        ("%slots_lines%", SlotsBets.MAX_LINES),
        ("%invitation_coins%", GiftType.InvitationAwards.Sum(award => award.Coins)),
        ("%treasures%", SlotsUserVenueBonus.MAX_BONUS),
    ];

    public static string FillIn(string text)
    {
        // Without a percent sign there can be no placeholder, so the search through the table is
        // spared.
        if (!text.Contains('%')) return text;
        // Each occurrence is replaced. A value of 1500 becomes 1,500 in English and 1.500 in
        // Spanish, and an unknown placeholder stays as it is.
        foreach (var (placeholder, value) in Known)
            if (text.Contains(placeholder)) text = text.Replace(placeholder, MyUtils.NumberToPoints(value));
        return text;
    }
}
