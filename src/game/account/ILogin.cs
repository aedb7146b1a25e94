namespace Zorvanta.Game.Account;

public interface ILogin
{
    void SubmitSessionTokenLogin(string username, string sessionToken);
}
