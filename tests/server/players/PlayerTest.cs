/*
 * Checks what the server keeps about a player from one login to the next, and which input it
 * refuses. Most tests send requests through a client, let the table run until they are handled,
 * and then read the answer to a fresh login or look the player up in the server directly. The
 * token ties several logins to the same account.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Players;

public sealed class PlayerTest : IDisposable
{
    static readonly Serializer Json = new();

    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void ANewGuestsDataAreThereAtTheNextLogin()
    {
        var guest = table.Login();
        // The empty name makes the server choose one: "G_" and twelve more characters, 14 in all.
        guest.Client.Request(
            ExtensionRequestTypes.REGISTER_GUEST, new() { ["username"] = "", ["sex"] = "woman", ["language"] = "French" });
        SfsObject? registered = null;
        // The handler must be in place before Until lets the table run, or the answer with the
        // token would be missed.
        guest.Client.ExtensionResponse += (_, answer) => registered = answer;
        table.Until(() => registered != null);
        string token = registered!.Get<string>("B");

        var player = table.Login(token: token);
        player.Client.Request(ExtensionRequestTypes.CHANGE_PLAYER_COUNTRY_REQUEST, new() { ["A"] = "es" });
        // The second country must have no effect: the record below still says "ES", the first one
        // in capitals.
        player.Client.Request(ExtensionRequestTypes.CHANGE_PLAYER_COUNTRY_REQUEST, new() { ["A"] = "fr" });
        player.Client.Request(ExtensionRequestTypes.UPDATE_SORT_PHRASES_REQUEST, new() { ["A"] = """[{"n":"set_0_2","a":0}]""" });
        table.Turn();

        // A third login with the same token, so the values come from what the server stored and
        // not from this client.
        var answer = table.Login(token: token).Answer!;
        var record = Json.Deserialize<PlayerDto>(answer.PlayerData);
        Assert.StartsWith("G_", record.username);
        Assert.Equal(14, record.username.Length);
        Assert.Equal(("woman", "ES"), (record.sex.sex, record.location.countryCode));
        Assert.Equal(("car", "id", "androidPhone"), (record.zoneAlias, record.playerStatus.status, record.device.Type));
        Assert.Contains("\"language\":\"French\"", answer.Settings);
        Assert.Equal("""[{"n":"set_0_2","a":0}]""", answer.SortPhrases);
    }

    /// <summary>Otherwise thousands of accounts could fill the disk with their settings.</summary>
    [Fact]
    public void TooLongSettingsEndTheConnection()
    {
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        var anna = table.Login(token: token);
        anna.Client.Request(ExtensionRequestTypes.SAVE_SETTINGS_REQUEST, new()
        {
            ["A"] = Json.Serialize(new SessionSettingsDto { language = new('x', 5000) }),
        });
        table.Until(() => !anna.Client.IsConnected);
        // Three letters are enough to reveal even a shortened copy of the refused text.
        Assert.DoesNotContain("xxx", table.Login(token: token).Answer!.Settings);
    }

    /// <summary>
    /// The cases in order: a taken name, the same name in other case, too short, a space, a letter
    /// outside ASCII, the form of the names that the server makes itself, and a valid name with
    /// underscore, hyphen and digit.
    /// </summary>
    [Theory]
    [InlineData("Anna", "USER_ALREADY_EXISTS")]
    [InlineData("anna", "USER_ALREADY_EXISTS")]
    [InlineData("An", "USERNAME_OR_EMAIL_ERROR")]
    [InlineData("An na", "USERNAME_OR_EMAIL_ERROR")]
    [InlineData("Änne", "USERNAME_OR_EMAIL_ERROR")]
    [InlineData("G_0123456789ab", "USERNAME_OR_EMAIL_ERROR")]
    [InlineData("An_na-1", "REGISTRATION_OK")]
    public void NamesAreChecked(string name, string code)
    {
        table.Server.Accounts.Create("Anna");
        var guest = table.Login();
        guest.Client.Request(ExtensionRequestTypes.REGISTER_GUEST, new() { ["username"] = name });
        // Nothing else has been sent to this guest, so the first line heard is the answer to the
        // registration.
        table.Until(() => guest.Heard.Count > 0);
        Assert.Contains($"\"A\":\"{code}\"", guest.Heard[0]);
    }

    [Fact]
    public void ARatingIsRememberedAtTheNextLogin()
    {
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        var anna = table.Login(token: token);
        Assert.Equal((UserRatings.NONE, UserRatings.NONE), Ratings(anna));
        anna.Client.Request(ExtensionRequestTypes.RATE_ON_ANDROID, []);
        // Rating twice must be harmless: the connection stays open and the rating stays RATED.
        anna.Client.Request(ExtensionRequestTypes.RATE_ON_ANDROID, []);
        anna.Client.Request(ExtensionRequestTypes.BAR_RATE_OPINION, new() { ["A"] = "More chalk" });
        table.Turn();
        Assert.True(anna.Client.IsConnected);
        // A rating on Android goes to the Google Play status alone, and the opinion changes
        // neither of the two.
        Assert.Equal((UserRatings.RATED, UserRatings.NONE), Ratings(table.Login(token: token)));

        static (string, string) Ratings(Guest guest) =>
            (guest.Answer!.UserRatings.googlePlayStatus, guest.Answer.UserRatings.iosStatus);
    }

    [Fact]
    public void OneAddressCanCreateOnlyThreeHundredAccounts()
    {
        var guest = table.Login();
        for (int account = 0; account < 400; account++) guest.Client.Request(ExtensionRequestTypes.REGISTER_GUEST, []);
        // All 400 requests get an answer, so the 100 beyond the limit are refused and not dropped.
        table.Until(() => guest.Heard.Count == 400);
        Assert.Equal(300, guest.Heard.Count(answer => answer.Contains("REGISTRATION_OK")));
    }

    [Fact]
    public void PlayersAreFoundInTheOrderAskedFor()
    {
        var accounts = table.Server.Accounts;
        long[] ids = [.. new[] { "Anna", "Ben", "Carl" }.Select(name => accounts.Create(name)!.Id)];
        table.Server.Scores.Add(ids[0], "car", 100);
        // Scores in the same zone add up, 100 + 20 = 120, in a single entry.
        table.Server.Scores.Add(ids[0], "car", 20);
        table.Server.Coins.Change(ids[1], 70, "test");

        // The unknown 12345 is left out without an error, so four ids give three records, and the
        // others keep the order asked for.
        var records = table.Server.Players.Find([ids[2], 12345, ids[0], ids[1]]);

        Assert.Equal(["Carl", "Anna", "Ben"], records.Select(record => record.username));
        Assert.Equal(("car", 120L), (Assert.Single(records[1].scores).zoneAlias, records[1].scores[0].amount));
        // Nobody logged in here, hence the status "of".
        Assert.Equal((70, "of"), (records[2].coin.amount, records[2].playerStatus.status));
    }

    /// <summary>
    /// Glasses 2 are accepted because the test gives the player that product, while 1 and 99 are
    /// not owned. A refused avatar changes nothing, so the expected value is then the one from the
    /// first save: no glasses, no tail, or eyes 8 when the offset of 400 is refused.
    /// </summary>
    [Theory]
    [InlineData("hair", "27", 0, "27")]
    [InlineData("glasses", "1", 0, null)]
    [InlineData("glasses", "2", 0, "2")]
    [InlineData("glasses", "99", 0, null)]
    [InlineData("tail", "1", 0, null)]
    [InlineData("eyes", "5", 400, "8")]
    public void AvatarsAreSavedOnlyWithPartsThatThePlayerCanUse(string type, string id, int offset, string? saved)
    {
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        var anna = table.Login(token: token);
        table.Server.Products.Add(account.Id, table.Server.Products.Catalogue.Find("avatar_family|glasses|2")!);

        // The fixed seed gives the same avatar in every run. Hair and eyes are then set to known
        // parts.
        var avatar = AvatarFactory.CreateRandomAvatar(new Random(1), Sex.Man);
        avatar.ChangeComponent(new("hair", "33"));
        avatar.ChangeComponent(new("eyes", "8"));
        // Stores a valid avatar first, so that a refusal of the second save can be told from an
        // avatar that was never saved.
        Save();
        avatar.ChangeComponent(new(type, id));
        avatar.ChangeComponentOffsetX(type, offset);
        Save();

        Assert.Equal(saved, new AvatarProxy(table.Server.Players.Find(account.Id).avatar).GetComponent(type).Id);

        // The turn lets the server handle the request before the test changes the avatar again or
        // reads the result.
        void Save()
        {
            anna.Client.Request(ExtensionRequestTypes.AVATAR_SAVE_REQUEST, new() { ["a"] = Json.Serialize(avatar.AvatarDto) });
            table.Turn();
        }
    }
}
