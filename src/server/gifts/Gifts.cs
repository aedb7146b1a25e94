/*
 * Keeps a row for each gift of a player and pays it out when it is opened. Gifts are made by Give,
 * for other parts of the server, or at a client's request, and both end in the same insert. Open
 * marks the row and pays in one transaction. Answer then reads the player's gifts anew, so that
 * the client sees the state after the change.
 */
using System.Globalization;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Gifts;

/// <summary>Stores gifts until the players open them. A player gets each gift once.</summary>
sealed class Gifts(GameServer server, Database database, TimeProvider time) : IFeature
{
    /// <summary>
    /// GiveFreeSpins takes the bet before the number of spins. Both are whole numbers, so the
    /// compiler wouldn't notice if they were swapped.
    /// </summary>
    const int FreeSpins = 10, FreeSpinsBet = 50;

    /// <summary>
    /// The unique pair of account and name is what limits a gift to once. Opened gifts must keep
    /// their rows, or the same gift could be made again.
    /// </summary>
    internal const string Tables =
        """
        CREATE TABLE gifts (
            id INTEGER PRIMARY KEY, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, name TEXT NOT NULL,
            is_open INTEGER NOT NULL DEFAULT 0, created INTEGER NOT NULL, UNIQUE (account, name))
        """;

    static readonly Serializer Json = new();

    public void Register(Requests requests)
    {
        requests.OnZone<RequestUserGiftRequest>(ExtensionRequestTypes.REQUEST_USER_GIFT, Make);
        requests.OnZone<OpenUserGiftRequest>(ExtensionRequestTypes.OPEN_USER_GIFT, Open);
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        // Opened gifts are in the list too, told apart by their status.
        if (session.Account is { } account) answer.UserGifts = Find(account.Id);
    }

    /// <summary>Gives the player a gift that their client didn't ask for.</summary>
    internal void Give(Session session, string name)
    {
        // A gift that the player has had before gives an empty id, and then nothing is sent. So
        // callers may give the same gift repeatedly.
        if (Make(session, name) is { Length: > 0 } made) Answer(session, ExtensionRequestTypes.REQUEST_USER_GIFT, made);
    }

    void Make(Session session, RequestUserGiftRequest request)
    {
        // Clients can ask for this one gift only, and only from its level on. Any other name is
        // answered with an empty id.
        bool mayHave = request.GiftName == GiftType.MINISLOTS_FREE_SPIN && LevelOf(session) >= GiftType.MINISLOTS_FREE_SPIN_LEVEL;
        string made = "";
        // Clients ask after each log-in. If a full disk disconnected them here, they would come back and ask again without end.
        if (mayHave) server.Guard(() => made = Make(session, request.GiftName));
        Answer(session, ExtensionRequestTypes.REQUEST_USER_GIFT, made);
    }

    /// <summary>Returns the new gift's id, or an empty string when the player has had this gift before.</summary>
    string Make(Session session, string name) => database.Query(
        "INSERT INTO gifts (account, name, created) VALUES (?1, ?2, ?3) ON CONFLICT DO NOTHING RETURNING id",
        row => row.GetString(0), session.Account!.Id, name, time.GetUtcNow().ToUnixTimeSeconds()).FirstOrDefault("");

    void Open(Session session, OpenUserGiftRequest request)
    {
        long account = session.Account!.Id;
        bool isOpen = false;
        // Clients open gifts in the lobby without being asked, so the same holds here.
        server.Guard(() => isOpen = database.InTransaction(() =>
        {
            // Finding the gift and marking it is one statement. An unknown id, another player's
            // gift or one that is already open gives no name, so a second request for gift 12 pays
            // nothing.
            string? name = database.Query(
                "UPDATE gifts SET is_open = 1 WHERE id = ?1 AND account = ?2 AND is_open = 0 RETURNING name",
                row => row.GetString(0), request.GiftId, account).SingleOrDefault();
            // Any other gift is worth coins, and its name tells how many. Paying within the
            // transaction keeps the mark and the payment together.
            if (name == GiftType.MINISLOTS_FREE_SPIN) server.MiniSlots.GiveFreeSpins(account, FreeSpinsBet, FreeSpins);
            else if (name != null) server.Coins.Change(account, GiftType.CoinsIn(name), "gift");
            return name != null;
        }));
        // If opening failed with an error, isOpen was never set, and the client gets an empty id
        // as for a gift that it can't open.
        Answer(session, ExtensionRequestTypes.OPEN_USER_GIFT, isOpen ? request.GiftId : "");
    }

    /// <summary>
    /// The level comes from the score in the session's zone; a player without a score there counts
    /// with the default value.
    /// </summary>
    int LevelOf(Session session) => LevelCalculator.CalculateLevel(
        server.Scores.Find([session.Account!.Id], session.Zone).GetValueOrDefault(session.Account.Id));

    /// <summary>
    /// An empty id matches no gift, so the name is empty too, but the full list is still sent.
    /// </summary>
    void Answer(Session session, string command, string giftId)
    {
        var gifts = Find(session.Account!.Id);
        session.Respond(command, new UserGiftsResponse
        {
            GiftId = giftId,
            GiftName = gifts.Find(gift => gift.id == giftId)?.name ?? "",
            UserGifts = Json.Serialize(gifts),
        });
    }

    /// <summary>
    /// Ids are read as text, since Answer compares them with the text that clients send.
    /// </summary>
    List<UserGift> Find(long account) => database.Query(
        "SELECT id, name, is_open, created FROM gifts WHERE account = ?1 ORDER BY id", row => new UserGift
        {
            id = row.GetString(0),
            userId = $"{account}",
            name = row.GetString(1),
            status = row.GetBoolean(2) ? UserGift.OPEN : UserGift.PENDING,
            createdAt = DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(3)).ToString("O", CultureInfo.InvariantCulture),
        }, account);
}
