/*
 * Checks at Facebook which friends a player has really invited, stores them, and gives the gifts
 * that the total has earned. Confirm starts a check through FacebookQuestions, and its callback
 * passes the confirmed recipients to Keep. A client that asks for its list during a check is put
 * in waiting and answered by Tell after the last one, so that the list includes the new friends.
 */
using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// Counts the friends whom players have invited by Facebook, if Facebook confirms it, and gives the players gifts for them.
/// </summary>
sealed class FacebookInvitations(Gifts.Gifts gifts, FacebookQuestions questions, Database database, ILogger log) : IFeature
{
    /// <summary>The session of each running check.</summary>
    readonly List<Session> checking = [];

    /// <summary>Sessions that get the list of confirmed invitations after their last check.</summary>
    readonly HashSet<Session> waiting = [];

    public void Register(Requests requests)
    {
        requests.OnZone<FacebookInviteRequest>(ExtensionRequestTypes.INVITE_FACEBOOK_REQUEST, Confirm);
        requests.OnZone(ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, (session, _) =>
        {
            // Several requests during a check lead to one answer, as waiting is a set.
            if (checking.Contains(session)) waiting.Add(session);
            else Tell(session);
        });
    }

    /// <summary>
    /// The callback of a check isn't called after a log-out, so its entries have to be removed
    /// here.
    /// </summary>
    public void OnLogout(Session session)
    {
        checking.RemoveAll(other => other == session);
        waiting.Remove(session);
    }

    void Confirm(Session session, FacebookInviteRequest request)
    {
        long account = session.Account!.Id;
        string? profile = database.Query(
            "SELECT profile FROM facebook_accounts WHERE account = ?1", row => row.GetString(0), account).SingleOrDefault();
        // Without a linked profile there is nobody to compare the sender with, so the request is
        // dropped without an answer.
        if (profile == null || request.Ids.Count == 0) return;
        // Added before the question, because Ask may call back at once when the limit is reached,
        // and the callback removes one entry.
        checking.Add(session);
        // Failures are reported from any thread, so an ordinary list wouldn't do.
        var failures = new ConcurrentQueue<IOException>();
        questions.Ask(session, request.Ids.Count,
            facebook => facebook.FindInvited(profile, request.RequestId, request.Ids, failures.Enqueue),
            (invited, _) =>
            {
                if (failures.TryPeek(out var failure))
                    log.LogWarning("{Count} invitations can't be checked at Facebook: {Reason}", failures.Count, failure.Message);
                if (invited != null) Keep(session, invited);
                checking.Remove(session);
                // With two checks running, the session is in the list twice: the first to end
                // leaves it waiting, the second sends the answer.
                if (!checking.Contains(session) && waiting.Remove(session)) Tell(session);
            });
    }

    void Keep(Session session, IReadOnlyList<string> invited)
    {
        long account = session.Account!.Id;
        database.InTransaction(() =>
        {
            foreach (string recipient in invited)
                database.Execute("INSERT OR IGNORE INTO facebook_invitations VALUES (?1, ?2)", account, recipient);
        });
        // Counts all stored friends, not just the new ones: 3 earlier and 2 new make 5. Awards
        // that were reached before are given again, which has no effect, as a player gets each
        // gift once.
        int count = Find(account).Count;
        foreach (var award in GiftType.InvitationAwards)
            if (count >= award.Friends) gifts.Give(session, award.Gift);
    }

    void Tell(Session session) => session.Respond(
        ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, new FacebookInvitedUsers { Ids = Find(session.Account!.Id) });

    List<string> Find(long account) => database.Query(
        "SELECT recipient FROM facebook_invitations WHERE account = ?1", row => row.GetString(0), account);
}
