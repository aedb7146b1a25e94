using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Challenges;

/// <summary>
/// Two players challenge each other at about the same time, with random delays between their clicks. The environment variable
/// CROSSING_SEEDS sets how many random sequences are tried.
/// </summary>
public sealed class CrossingClicksTest
{
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("CROSSING_SEEDS") ?? "6"))];

    /// <summary>Each player sends a plain or a custom challenge, chosen at random.</summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void TwoPlayersWhoChallengeEachOtherGetAMatch(int seed)
    {
        var random = new Random(seed);
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Clicker[] players = [new(anna, random, Challenge(anna, "Ben")), new(ben, random, Challenge(ben, "Anna"))];
        anna.RunUntil(() =>
        {
            foreach (var player in players) player.Advance();
            return players.All(player => player.Game.Scene == "Match");
        }, "match of two players who challenged each other");

        string[] Challenge(OnlineGame game, string other)
        {
            game.Get<HomeMenu>().Open(HomePlace.PlayersOnline);
            game.Run(1);
            game.Fill(Trans.UserProfile.search, other);
            game.Run(1);
            game.Click(game.Stage.Root.GetInTree<PlayerRowView>().Single(row => row.Player.Username == other).Object);
            string passport = Trans.Get("Venues/Passport");
            return game.Get<ApplicationConfiguration>().HasMatchSettingsToConfig() && random.Next(2) == 0
                ? [Trans.UserProfile.CUSTOM_CHALLENGE, passport, Trans.Challenge.SEND_CHALLENGE]
                : [Trans.UserProfile.CHALLENGE, passport];
        }
    }

    /// <summary>Clicks one button after the other, each a moment after it can be clicked, and accepts every challenge.</summary>
    sealed class Clicker(OnlineGame game, Random random, IEnumerable<string> buttons)
    {
        readonly Queue<string> buttons = new(buttons);
        double delay = random.NextDouble();

        public OnlineGame Game => game;

        public void Advance()
        {
            if ((delay -= Engine.Stage.FixedStep) > 0) return;
            delay = 0.1;
            if (game.CanClick(Trans.Challenge.CONFIRM_CHALLENGE)) buttons.Clear();
            string next = buttons.TryPeek(out string? button) ? button : Trans.Challenge.CONFIRM_CHALLENGE;
            if (!game.CanClick(next)) return;
            game.Click(next);
            buttons.TryDequeue(out _);
            delay = 0.2 + random.NextDouble();
        }
    }
}
