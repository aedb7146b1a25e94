using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Social;

public sealed class OnPlayersInfoResponseCommand(PlayerInfoManager players, ISerializer serializer)
    : MessageCommand<ObjectInfoResponse>
{
    // All records are deserialized first, so that a faulty one rejects the whole message.
    protected override void Run(ObjectInfoResponse message) =>
        players.AddPlayersDtos(message.ObjectInfo.ConvertAll(serializer.Deserialize<PlayerDto>));
}
