namespace Zorvanta.Game.Account;

/// <summary>A desktop has no client of Facebook.</summary>
public sealed class NoFacebook : IFacebookGateaway
{
    public bool IsAvailable => false;

    public void Login() => throw new NotSupportedException();

    public void BindFacebookAccount() => throw new NotSupportedException();
}
