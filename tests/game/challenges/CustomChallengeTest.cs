using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Challenges;

/// <summary>Challenges to a match for more players than this game's tables have seats.</summary>
public sealed class CustomChallengeTest : IDisposable
{
    const string First = "Wilhelmina_Grea";

    readonly TestGame game = new(new GameSettings { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
    ChallengePlayerRequest? sent;

    public CustomChallengeTest()
    {
        game.Server.Requested += (_, body) => sent = body as ChallengePlayerRequest ?? sent;
        game.WaitFor("Gallery");
        game.Get<PlayerInfoManager>().AddPlayersDtos(((string[])["Ben", "Carl"]).Select(Describe));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void PartnersDoNotTakeTurnsOneAfterTheOther()
    {
        Open("couples");
        Assert.False(game.Reads(Trans.Challenge.find_players_in_limbo));
        Invite("Ben");
        Invite("Carl");
        game.Click(Trans.Challenge.find_players_in_limbo);
        game.Click(Trans.Challenge.SEND_CHALLENGE);
        Assert.Equal(["Visitor", "Ben", First, "Carl"], sent!.PlayerNames);
        Assert.Equal(CouplesMode.NAME, sent.GameModes[^1]);
        Assert.False(sent.AllowReplacePlayers);
    }

    [Fact]
    public void TheFirstInvitedPlayerStaysWhenTheNumberOfPlayersIsReduced()
    {
        Open("couples");
        Invite("Ben");
        Invite("Carl");
        game.Click(game.Scene.Descend().First(node => node.Name == "Switch 1"));
        game.Click(Trans.CustomMatch.Players_2);
        game.Run(1);
        game.Click(Trans.Challenge.SEND_CHALLENGE);
        Assert.Equal(["Visitor", "Ben"], sent!.PlayerNames);
        // The only other seat is never given to an unknown player.
        Assert.False(sent.AllowReplacePlayers);
        Refuse("Ben");
    }

    [Fact]
    public void AChallengeIsWithdrawnWhenItsOnlyInvitedPlayerRefuses()
    {
        Open("waiting");
        Assert.Equal(["Visitor", First, ""], sent!.PlayerNames);
        Refuse($"id of {First}");
    }

    /// <summary>The only invited player refuses.</summary>
    void Refuse(string userId)
    {
        game.Get<ServerMessages>().Receive(
            ExtensionRequestTypes.CHALLENGE_PLAYER_REJECT_RESPONSE, new() { ["a"] = sent!.Id, ["b"] = userId });
        game.WaitToRead(Trans.Challenge.player_rejects_challenge_find_new);
        game.Run(5);
        Assert.Contains(ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST, game.Server.Requests);
        Assert.False(game.Reads(Trans.Challenge.CANCEL_CHALLENGE));
    }

    void Open(string exhibit)
    {
        game.Get<Gallery>().Show($"Custom challenge, {exhibit}", game.Root.Injector);
        game.Run(1);
    }

    void Invite(string name)
    {
        game.Click(Trans.Challenge.invite);
        game.Get<OnlinePlayerProvider>().AddPlayerIds(new() { PlayerResponseData = ["Ben|5|id", "Carl|6|id"] });
        game.Run(1);
        game.Click(name);
        game.Run(1);
    }

    static PlayerDto Describe(string name) => new() { userId = name, username = name, zoneAlias = GameZone.Carambole };
}
