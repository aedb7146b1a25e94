using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

public sealed class Login(ISmartfoxServerMediator sfsMediator, IDeviceFactory deviceFactory, ILoaderPanelLauncher loader)
{
    public void SubmitSessionTokenLogin(string username, string sessionToken)
    {
        sfsMediator.SubmitLogin(new LoginInfo(username, "", sessionToken, deviceFactory.Create()));
        loader.Show();
    }
}
