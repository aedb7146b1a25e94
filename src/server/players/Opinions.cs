using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>Stores which players have rated the game, and what they would improve.</summary>
sealed class Opinions(GameServer server, Database database, TimeProvider time) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE ratings (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, store TEXT NOT NULL,
            PRIMARY KEY (account, store)) WITHOUT ROWID;
        CREATE TABLE opinions (
            account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, opinion TEXT NOT NULL, time INTEGER NOT NULL);
        """;

    const string GooglePlay = "google play", AppStore = "app store";
    const int LongestOpinion = 1000, MostListed = 20;

    public void Register(Requests requests)
    {
        requests.OnZone(ExtensionRequestTypes.RATE_ON_ANDROID, (session, _) => Note(session, GooglePlay));
        requests.OnZone(ExtensionRequestTypes.RATE_ON_IOS, (session, _) => Note(session, AppStore));
        requests.OnZone<BadRateOpinionRequest>(ExtensionRequestTypes.BAR_RATE_OPINION, Keep);
        server.Operator.On("opinions", "", "lists what players have last written about the game", _ => List());
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        var stores = database.Query("SELECT store FROM ratings WHERE account = ?1", row => row.GetString(0), account.Id);
        if (stores.Contains(GooglePlay)) answer.UserRatings.googlePlayStatus = UserRatings.RATED;
        if (stores.Contains(AppStore)) answer.UserRatings.iosStatus = UserRatings.RATED;
    }

    void Note(Session session, string store) => database.Execute(
        "INSERT INTO ratings (account, store) VALUES (?1, ?2) ON CONFLICT DO NOTHING", session.Account!.Id, store);

    string List()
    {
        var opinions = database.Query(
            "SELECT time, name, opinion FROM opinions JOIN accounts ON id = account ORDER BY time DESC LIMIT ?1",
            row => $"{Operator.Show(row.GetInt64(0))} {row.GetString(1)}: {ChatLine.Clean(row.GetString(2))}", MostListed);
        return opinions.Count == 0 ? "Nobody has written anything" : string.Join('\n', Enumerable.Reverse(opinions));
    }

    /// <summary>Stores a player's opinion, replacing an earlier one.</summary>
    void Keep(Session session, BadRateOpinionRequest request)
    {
        if (request.Reason.Length > LongestOpinion) throw new SfsException("The opinion is too long.");
        database.Execute("INSERT OR REPLACE INTO opinions (account, opinion, time) VALUES (?1, ?2, ?3)",
            session.Account!.Id, request.Reason, time.GetUtcNow().ToUnixTimeSeconds());
    }
}
