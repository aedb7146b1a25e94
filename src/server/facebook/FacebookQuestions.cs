using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Account;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// Sends requests to Facebook without blocking the server. Each origin has a limit, as Facebook limits the requests of an
/// application.
/// </summary>
sealed class FacebookQuestions(GameServer server, FacebookGraph facebook, ILogger log)
{
    /// <summary>The most requests for one origin within the last minutes.</summary>
    const int Most = 300;

    public FacebookApplication Application => facebook.Settings.Application;

    /// <param name="count">The number of requests that the question needs.</param>
    /// <param name="answered">Gets the answer or an error, one of <see cref="LoginCode"/>. Not called if the player has logged
    /// out meanwhile.</param>
    public void Ask<T>(Session session, int count, Func<FacebookGraph, Task<T>> question, Action<T?, string> answered)
    {
        var asked = session.Origin.FacebookQuestions;
        if (asked.Amount + count > Most)
        {
            log.LogWarning("{User} sends too many requests to Facebook", session);
            answered(default, LoginCode.LOGIN_ERROR_WAIT);
            return;
        }
        asked.Add(count);
        int? user = session.User?.Id;
        server.Await(session, question(facebook), task =>
        {
            if (session.User?.Id != user) return;
            if (task.Exception?.InnerException is IOException error)
            {
                log.LogWarning("A request to Facebook failed: {Reason}", error.Message);
                answered(default, LoginCode.LOGIN_ERROR_FACEBOOK_SILENT);
            }
            else
            {
                answered(task.GetAwaiter().GetResult(), "");
            }
        });
    }
}
