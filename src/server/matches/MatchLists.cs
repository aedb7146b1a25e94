using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Matches;

/// <summary>Lists the running matches and the past matches of players.</summary>
sealed class MatchLists(MatchRecords matches) : IFeature
{
    static readonly Serializer Json = new();

    public void Register(Requests requests)
    {
        requests.OnZone<ObjectInfoRequest>(ExtensionRequestTypes.MATCHES_INFO_REQUEST, Describe);
        requests.OnZone<MatchListRequest>(ExtensionRequestTypes.MATCHES_LIST_REQUEST, List);
        requests.OnZone(ExtensionRequestTypes.RUNNING_MATCHES_COUNT_REQUEST, (session, _) => session.Respond(
            ExtensionRequestTypes.RUNNING_MATCHES_COUNT_RESPONSE,
            new RunningMatchesCountResponse { Count = matches.CountOpen(session.Zone) }));
    }

    /// <summary>
    /// Clients wait for an answer about every match that they asked for, so unknown ones are answered with an empty record.
    /// </summary>
    void Describe(Session session, ObjectInfoRequest request)
    {
        var found = matches.Find([.. request.Ids.Distinct()]).ToDictionary(match => match.id);
        session.Respond(ExtensionRequestTypes.MATCHES_INFO_RESPONSE, new ObjectInfoResponse
        {
            ObjectInfo = request.Ids.ConvertAll(id => Json.Serialize(found.GetValueOrDefault(id) ?? new MatchDto { id = id })),
        });
    }

    void List(Session session, MatchListRequest request) => session.Respond(
        ExtensionRequestTypes.MATCHES_LIST_RESPONSE,
        new MatchListResponse
        {
            Type = request.Type,
            LastId = request.LastId,
            PlayerIds = request.PlayerIds,
            MatchIds = request.Type switch
            {
                MatchListRequest.RUNNING_MATCHES_LIST => matches.ListOpen(session.Zone),
                MatchListRequest.SET_OF_USERS_LIST => matches.ListOf(session.Zone, request.PlayerIds),
                _ => [],
            },
        });
}
