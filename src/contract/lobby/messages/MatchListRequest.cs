using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>The body of <see cref="ExtensionRequestTypes.MATCHES_LIST_REQUEST"/>.</summary>
public sealed class MatchListRequest
{
    public const string TOTAL_LIST = "tl";
    public const string SET_OF_USERS_LIST = "sl";
    public const string RUNNING_MATCHES_LIST = "rl";

    [SfsConvert("A")] public string Type { get; set; } = TOTAL_LIST;
    [SfsConvert("i")] public string LastId { get; set; } = "";
    [SfsConvert("p")] public List<string> PlayerIds { get; set; } = [];

    /// <summary>Asks for the matches of these players, or for all matches if the list is empty.</summary>
    public static MatchListRequest CreateUsersRequest(List<string> playerIds, string lastId) =>
        new() { Type = playerIds.Count > 0 ? SET_OF_USERS_LIST : TOTAL_LIST, LastId = lastId, PlayerIds = playerIds };

    public static MatchListRequest CreateRunningMatchesRequest() => new() { Type = RUNNING_MATCHES_LIST };
}
