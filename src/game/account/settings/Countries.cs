using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The countries that a player can play for, by their two-letter codes.</summary>
static class Countries
{
    /// <summary>Those with a name in the player's language come first.</summary>
    public static readonly IReadOnlyList<string> All = """
        AR AT AU BE BO BR CA CH CL CN CO CR CU CZ DE DK DO DZ EC ES FI FR GB GR GT ID IE IL IN IT JP KR MA MX NL NO NZ PA
        PE PH PT RO RU SV TR US UY VE
        AD AE AF AG AI AL AM AN AO AQ AS AW AX AZ BA BB BD BF BG BH BI BJ BL BM BN BQ BS BT BV BW BY BZ CC CD CF CG CI CK
        CM CV CW CX CY DJ DM EE EG EH ER ET FJ FK FM FO GA GD GE GF GG GH GI GL GM GN GP GQ GS GU GW GY HK HM HN HR HT HU
        IM IO IQ IR IS JE JM JO KE KG KH KI KM KN KP KW KY KZ LA LB LC LI LK LR LS LT LU LV LY MC MD ME MF MG MH MK ML MM
        MN MO MP MQ MR MS MT MU MV MW MY MZ NA NC NE NF NG NI NP NR NU OM PF PG PK PL PM PN PR PS PW PY QA RE RS RW SA SB
        SC SD SE SG SH SI SJ SK SL SM SN SO SR SS ST SX SY SZ TC TD TF TG TH TJ TK TL TM TN TO TT TV TW TZ UA UG UM UZ VA
        VC VG VI VN VU WF WS YE YT ZA ZM ZW
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The code itself where there is no name.</summary>
    public static string NameOf(string code) => Trans.Get("Countries/" + code) is { Length: > 0 } name ? name : code;
}
