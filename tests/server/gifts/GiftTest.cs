using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

public sealed class GiftTest
{
    [Fact]
    public void FreeSpinsAreGivenOnceFromACertainLevelOn()
    {
        using var table = new Table();
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        Ask(GiftType.MINISLOTS_FREE_SPIN);
        table.Server.Scores.Add(
            account.Id, "car", LevelCalculator.CalculateMinimumScoreToReachLevel(GiftType.MINISLOTS_FREE_SPIN_LEVEL));
        Assert.Empty(table.Login(token: token).Answer!.UserGifts);

        Ask(GiftType.MINISLOTS_FREE_SPIN);
        Ask(GiftType.MINISLOTS_FREE_SPIN);
        // The gift for invitations can't be requested.
        Ask(GiftType.FACEBOOK_INVITE_APP_50_FRIENDS);
        var gift = Assert.Single(table.Login(token: token).Answer!.UserGifts);
        Assert.Equal((GiftType.MINISLOTS_FREE_SPIN, true), (gift.name, gift.IsPending()));

        // Only its owner can open it, and only once.
        var ben = table.Login(token: table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Ben")!));
        Open(ben, gift.id);
        Assert.Contains("[]", FreeSpins(ben));
        var anna = table.Login(token: token);
        Open(anna, gift.id);
        string given = FreeSpins(anna);
        Assert.Contains("\"freeSpins\\\":10", given);
        Open(anna, gift.id);
        Assert.Equal(given, FreeSpins(anna));
        Assert.False(table.Login(token: token).Answer!.UserGifts.Single().IsPending());

        void Ask(string gift) => Request(
            table.Login(token: token), ExtensionRequestTypes.REQUEST_USER_GIFT, new() { ["A"] = gift, ["B"] = "" });

        void Open(Guest player, string id) =>
            Request(player, ExtensionRequestTypes.OPEN_USER_GIFT, new() { ["A"] = id });

        string FreeSpins(Guest player) => Request(player, ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS, []);

        string Request(Guest player, string command, SfsObject body)
        {
            player.Heard.Clear();
            player.Client.Request(command, body);
            table.Until(() => player.Heard.Exists(line => line.StartsWith(command)));
            return player.Heard.First(line => line.StartsWith(command));
        }
    }
}
