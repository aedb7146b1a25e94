using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.MATCH_ENDED_RESPONSE"/>: what a match that has ended brought to the receiver.
/// </summary>
public sealed class MatchEndedResponse
{
    /// <summary>Why a match ended without a last shot: one player left it, or neither was playing any more.</summary>
    public const string PLAYER_LEFT = "PLAYER_LEFT", NOBODY_PLAYS = "NOBODY_PLAYS";

    [SfsConvert("a")] public string MatchId { get; set; } = "";
    [SfsConvert("b")] public List<string> FirstPositionNames { get; set; } = [];
    [SfsConvert("c")] public List<string> SecondPositionNames { get; set; } = [];

    /// <summary>The points of each player, winners first.</summary>
    [SfsConvert("d")] public List<int> Points { get; set; } = [];

    /// <summary>The coins that the receiver won.</summary>
    [SfsConvert("e")] public int Coins { get; set; }

    /// <summary>Empty if the match was decided at the table.</summary>
    [SfsConvert("f")] public string Reason { get; set; } = "";

    /// <summary>Whether the match ended with a shot, which the game shows before the result.</summary>
    public bool HasLastShot => Reason.Length == 0;
}
