using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>
/// What the server has booked for a match that is over, for one of its players. The body of
/// <see cref="ExtensionRequestTypes.MATCH_ENDED_RESPONSE"/>.
/// </summary>
public sealed class MatchEndedResponse
{
    /// <summary>Why a match ends without a last shot: one of two has left it, or neither plays any more.</summary>
    public const string PLAYER_LEFT = "PLAYER_LEFT", NOBODY_PLAYS = "NOBODY_PLAYS";

    /// <summary>Why a win at the table doesn't count: the computer has made too many of the player's shots.</summary>
    public const string COMPUTER_PLAYED = "COMPUTER_PLAYED";

    [SfsConvert("a")] public string MatchId { get; set; } = "";
    [SfsConvert("b")] public List<string> FirstPositionNames { get; set; } = [];
    [SfsConvert("c")] public List<string> SecondPositionNames { get; set; } = [];

    /// <summary>Of each player, the first ones first.</summary>
    [SfsConvert("d")] public List<int> Points { get; set; } = [];

    /// <summary>The player's own.</summary>
    [SfsConvert("e")] public int Coins { get; set; }

    /// <summary>Empty when the table has decided the match.</summary>
    [SfsConvert("f")] public string Reason { get; set; } = "";

    /// <summary>Whether the match ended with a last shot, which players see first.</summary>
    public bool HasLastShot => Reason is "" or COMPUTER_PLAYED;
}
