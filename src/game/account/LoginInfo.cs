using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class LoginInfo(string username, string password, string sessionToken, IDevice device) : ILoginInfo
{
    public string Username => username;
    public string Password => password;
    public string SessionToken => sessionToken;
    public IDevice Device => device;
}
