using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Social;

public sealed class OnPlayersInfoResponseCommand(PlayerInfoManager players, ISerializer serializer)
    : MessageCommand<ObjectInfoResponse>
{
    // All are read before the first one counts.
    protected override void Run(ObjectInfoResponse message) =>
        players.AddPlayersDtos(message.ObjectInfo.ConvertAll(serializer.Deserialize<PlayerDto>));
}
