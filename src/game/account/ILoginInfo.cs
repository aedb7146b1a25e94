using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>Who logs in: by password, by token, or as a new guest when all texts are empty.</summary>
public interface ILoginInfo
{
    string Username { get; }
    string Password { get; }
    string SessionToken { get; }
    IDevice Device { get; }
}
