/*
 * Deserializes each entry of an object info response into a MatchDto and hands the whole list to
 * the provider in one call.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Lobby;

public sealed class OnMatchesInfoResponseCommand(MatchInfoProvider matches, ISerializer serializer)
    : MessageCommand<ObjectInfoResponse>
{
    protected override void Run(ObjectInfoResponse message) =>
        matches.AddMatchesDtos(message.ObjectInfo.ConvertAll(serializer.Deserialize<MatchDto>));
}
