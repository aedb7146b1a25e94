using Zorvanta.Contract.Avatars;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class AvatarsRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestAvatarSave(AvatarSaveRequest request) => server.Request(AVATAR_SAVE_REQUEST, request);
    }
}
