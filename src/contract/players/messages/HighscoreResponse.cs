using System.Globalization;
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.HIGHSCORE_RESPONSE"/>.</summary>
public sealed class HighscoreResponse
{
    public const string LIST_SEPARATOR = ":";

    [SfsConvert("A")] public string Temporality { get; set; } = "";
    [SfsConvert("F")] public string Filter { get; set; } = "";
    [SfsConvert("B")] public string ListBy { get; set; } = "";
    [SfsConvert("P")] public long FromIndex { get; set; }
    [SfsConvert("U")] public string UserId { get; set; } = "";
    /// <summary>Each entry is a player's id, ":" and the score.</summary>
    [SfsConvert("R")] public List<string> Highscores { get; set; } = [];
    [SfsConvert("ST")] public List<string> PlayerStatus { get; set; } = [];
    [SfsConvert("ON")] public List<bool> PlayerOnlineStatus { get; set; } = [];

    public List<string> GetPlayerIds() => [.. Highscores.Select(entry => entry.Split(LIST_SEPARATOR)[0])];

    /// <summary>The scores without the surplus point that the server adds in the lists of friends and of a country.</summary>
    public List<string> GetScores()
    {
        int surplus = Filter is "f" or "c" ? 1 : 0;
        return
        [
            .. Highscores.Select(entry => entry.Split(LIST_SEPARATOR)[1])
                .Select(
                    score => (long.Parse(score, CultureInfo.InvariantCulture) - surplus).ToString(CultureInfo.InvariantCulture)),
        ];
    }
}
