using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>The body of <see cref="ExtensionRequestTypes.MATCHES_LIST_RESPONSE"/>.</summary>
public sealed class MatchListResponse
{
    [SfsConvert("A")] public string Type { get; set; } = "";
    [SfsConvert("i")] public string LastId { get; set; } = "";
    [SfsConvert("p")] public List<string> PlayerIds { get; set; } = [];
    [SfsConvert("l")] public List<string> MatchIds { get; set; } = [];

    public bool IsRunningMatchList => Type == MatchListRequest.RUNNING_MATCHES_LIST;
    public bool IsUsersMatchList => Type == MatchListRequest.SET_OF_USERS_LIST;
}
