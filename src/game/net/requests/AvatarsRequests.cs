using Zorvanta.Contract.Avatars;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class AvatarsRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestAvatarSave(AvatarSaveRequest request) => server.RequestAsPlayer(AVATAR_SAVE_REQUEST, request);
    }
}
