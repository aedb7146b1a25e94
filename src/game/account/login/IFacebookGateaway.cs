namespace Zorvanta.Game.Account;

/// <summary>Log-in by Facebook, which needs a client of theirs. The forms offer it where there is one.</summary>
public interface IFacebookGateaway
{
    bool IsAvailable { get; }

    /// <summary><see cref="OnLoginCommand"/> takes the answer, as for every other way to log in.</summary>
    void Login();

    /// <summary>From now on the player's profile opens his account too.</summary>
    void BindFacebookAccount();
}
