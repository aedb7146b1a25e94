using Zorvanta.Contract.Account;

namespace Zorvanta.Server.Facebook;

/// <summary>Asks Facebook beside the turns, and for nobody without end: it answers an application only so often.</summary>
sealed class FacebookQuestions(GameServer server, FacebookGraph facebook)
{
    /// <summary>From one origin, lately.</summary>
    const int Most = 300;

    public FacebookApplication Application => facebook.Settings.Application;

    /// <param name="count">How much there is to ask.</param>
    /// <param name="answered">Gets the answer, or else one of <see cref="LoginCode"/>, unless the player has gone meanwhile.</param>
    public void Ask<T>(Session session, int count, Func<FacebookGraph, Task<T>> question, Action<T?, string> answered)
    {
        var asked = session.Origin.FacebookQuestions;
        if (asked.Amount + count > Most)
        {
            answered(default, LoginCode.LOGIN_ERROR_WAIT);
            return;
        }
        asked.Add(count);
        int? user = session.User?.Id;
        server.Await(session, question(facebook), task =>
        {
            if (session.User?.Id != user) return;
            if (task.Exception?.InnerException is IOException) answered(default, LoginCode.LOGIN_ERROR_FACEBOOK_SILENT);
            else answered(task.GetAwaiter().GetResult(), "");
        });
    }
}
