/*
 * Plays challenges through, from the request to the match they start or the reason they end with.
 * The players send requests with Challenge, Send, Answer and AskForRematch, and the tests read the
 * outcome from the lines in Heard: Cplx brings a challenge, Ccfx its confirmation and Crjx its end
 * with a reason. Requests take effect only when the table takes turns, so Pass or table.Until must
 * come between a request and a look at its result. Ends and Refusals hold the cases of two
 * theories, which look them up by key.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Tests.Matches;

namespace Zorvanta.Server.Tests.Challenges;

public sealed class ChallengeTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void AcceptingAChallengeStartsTheMatch()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        Challenge(anna, "Ben");
        Assert.Contains("Cplx", ben.Guest.Heard[^1]);
        Answer(ben, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        Assert.Equal(("Ben", "Anna", -100, -100), (anna.Opponent, ben.Opponent, anna.Gain, ben.Gain));
        // The confirmation must reach Ben before he joins the room. FindIndex gives -1 when there
        // is no such line, so the lower bound of 0 also catches a missing confirmation.
        int confirmed = ben.Guest.Heard.FindIndex(line => line.StartsWith("Ccfx"));
        Assert.InRange(confirmed, 0, ben.Guest.Heard.FindIndex(line => line.StartsWith("joined")));
    }

    [Fact]
    public void HousePlayersAcceptEveryChallenge()
    {
        var anna = new MatchPlayer(table, "Anna");
        // Nobody answers for the rival in this test, so the acceptance has to come from the
        // server.
        var rival = table.Server.Players.Find(table.Server.House.FindAll().Last());
        Challenge(anna, rival.username);
        table.Until(() => anna.IsAtTable);
        Assert.Equal((rival.username, -100), (anna.Opponent, anna.Gain));
    }

    [Fact]
    public void ChallengingOneselfEndsTheConnection()
    {
        var anna = new MatchPlayer(table, "Anna");
        // The name differs from her own only in case and must still be recognised as hers.
        Challenge(anna, "ANNA");
        table.Until(() => !anna.Guest.Client.IsConnected);
        Assert.DoesNotContain(anna.Guest.Heard, line => line.StartsWith("Cplx"));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void TwoPlayersWhoChallengeEachOtherPlay(bool isFirstCustom, bool isSecondCustom)
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        // No turn is taken between the two requests, so neither player has heard of the other's
        // challenge when sending their own.
        Send(anna, "Ben", "1", isFirstCustom);
        Send(ben, "Anna", "2", isSecondCustom);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        Assert.Equal((null, null), (Reason(anna), Reason(ben)));
        // Each player gets their own id confirmed first: Anna "1" and Ben "2", although a single
        // match comes of both challenges.
        Assert.Equal(["1", "2"], new[] { anna, ben }.Select(
            player => IdOf(player.Guest.Heard.First(line => line.StartsWith("Ccfx")))));
    }

    /// <summary>
    /// What can happen after Anna's challenge has reached Ben, with the last reason that each of
    /// them then hears. Null stands for no reason at all, as for the player who has disconnected.
    /// When Anna challenges somebody else, her last reason is about the new challenge, while Ben's
    /// is about the old one, which is withdrawn.
    /// </summary>
    static readonly Dictionary<string, (Action<ChallengeTest, MatchPlayer, MatchPlayer> Act, string? Anna, string? Ben)>
        Ends = new()
        {
            ["refused"] = ((_, _, ben) => Answer(ben, ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST),
            ChallengeRejectType.PLAYER_REJECT, ChallengeRejectType.WITHDRAWN),
            ["withdrawn"] = ((_, anna, _) => Answer(anna, ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST),
            ChallengeRejectType.WITHDRAWN, ChallengeRejectType.WITHDRAWN),
            ["silence"] = ((test, _, _) => test.table.Clock.Advance(TimeSpan.FromMinutes(1)),
            ChallengeRejectType.EXPIRED, ChallengeRejectType.EXPIRED),
            ["Ben disconnects"] = ((_, _, ben) => ben.Guest.Client.Disconnect(), ChallengeRejectType.PLAYER_IS_OFFLINE, null),
            ["Anna disconnects"] = ((_, anna, _) => anna.Guest.Client.Disconnect(), null, ChallengeRejectType.PLAYER_IS_OFFLINE),
            ["Ben looks for another match"] = ((_, _, ben) => ben.LookForMatch(),
            ChallengeRejectType.PLAYER_IS_PLAYING, ChallengeRejectType.WITHDRAWN),
            ["Ben has spent the coins"] = ((test, _, ben) =>
            {
                // The coins go only after the challenge has arrived, so the lack shows when Ben
                // accepts. The same failure is then told from two sides: VALIDATION_MYSELF to Ben,
                // VALIDATION_VENUE_COINS to Anna.
                test.Spend(ben);
                Answer(ben, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST);
            }, ChallengeRejectType.VALIDATION_VENUE_COINS, ChallengeRejectType.VALIDATION_MYSELF),
            ["Anna challenges somebody else"] = ((test, anna, _) => test.Challenge(anna, "Nobody", "2"),
            ChallengeRejectType.PLAYER_IS_OFFLINE, ChallengeRejectType.WITHDRAWN),
        };

    /// <summary>
    /// Hands over only the keys, because the test runner can list and show strings as separate
    /// cases, which it can't do with delegates.
    /// </summary>
    public static TheoryData<string> EndNames => [.. Ends.Keys];

    [Theory]
    [MemberData(nameof(EndNames))]
    public void BothPlayersLearnWhyAChallengeEnds(string name)
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        Challenge(anna, "Ben");
        var (act, toAnna, toBen) = Ends[name];
        act(this, anna, ben);
        Pass();
        Assert.Equal((toAnna, toBen), (Reason(anna), Reason(ben)));
        // The challenge is over, so accepting it now starts no match.
        if (!ben.Guest.Client.IsConnected) return;
        Answer(ben, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST);
        Pass();
        Assert.False(ben.IsAtTable);
        Assert.NotNull(Reason(ben));
    }

    /// <summary>
    /// What happens before Anna challenges Ben, keyed by the reason she must then hear. Unlike in
    /// Ends, the obstacle is there first, so the challenge must fail without reaching Ben.
    /// </summary>
    static readonly Dictionary<string, Action<ChallengeTest, MatchPlayer, MatchPlayer>> Refusals = new()
    {
        [ChallengeRejectType.PLAYER_IS_OFFLINE] = (_, _, ben) => ben.Guest.Client.Disconnect(),
        [ChallengeRejectType.PLAYER_IS_OTHER_GAME] = (test, _, ben) => _ = new MatchPlayer(test.table, ben.Name, GameZone.NineBall),
        [ChallengeRejectType.PLAYER_IS_PLAYING] = (_, _, ben) => ben.LookForMatch(),
        [ChallengeRejectType.VALIDATION_VENUE_COINS] = (test, _, ben) => test.Spend(ben),
        [ChallengeRejectType.VALIDATION_MYSELF] = (test, anna, _) => test.Spend(anna),
        // Anna isn't told that Ben has blocked her.
        [ChallengeRejectType.GENERIC] = (test, _, ben) => ben.Guest.Client.Request(
            ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST, new() { ["b"] = (string[])[test.Id("Anna")] }),
    };

    public static TheoryData<string> RefusalReasons => [.. Refusals.Keys];

    [Theory]
    [MemberData(nameof(RefusalReasons))]
    public void AChallengeThatCantLeadToAMatchIsRefusedAtOnce(string reason)
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        Refusals[reason](this, anna, ben);
        // The server must have handled the obstacle before the challenge arrives, or this would
        // test the cases of Ends instead.
        Pass();
        Challenge(anna, "Ben");
        Assert.Equal(reason, Reason(anna));
        Assert.DoesNotContain(ben.Guest.Heard, line => line.StartsWith("Cplx"));
    }

    [Fact]
    public void ACustomChallengeReportsWhoRefuses()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        // Matches are for two players.
        Invite([anna.Name, ben.Name, ""], "Players3Mode");
        Assert.Equal(ChallengeRejectType.GENERIC, Reason(anna));
        Assert.DoesNotContain(ben.Guest.Heard, line => line.StartsWith("Cplx"));

        Invite([anna.Name, ben.Name], "Players2Mode");
        Answer(ben, ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST);
        Pass();
        // The refusal of a custom challenge comes as Chprr and names the account that refused by
        // its id, here Ben's. The invitation for three players gave no such line, so there is
        // exactly one.
        Assert.Contains($"\"{Id("Ben")}\"", Assert.Single(anna.Guest.Heard, line => line.StartsWith("Chprr")));

        // The id "1" is used once more, which works because the challenges before it have ended.
        Invite([anna.Name, ben.Name], "Players2Mode");
        Answer(ben, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);

        void Invite(string[] names, string playersMode)
        {
            Send(anna, ExtensionRequestTypes.CHALLENGE_CUSTOM_REQUEST, "1", names, playersMode);
            Pass();
        }
    }

    [Fact]
    public void ARematchStartsWhenBothPlayersAskForIt()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben"));
        Challenge(anna, "Ben");
        Answer(ben, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST);
        table.Until(() => anna.Hashes.Count > 0 && ben.Hashes.Count > 0);
        // The match is still running, so this request is refused at once and the reason lies with
        // Anna herself.
        AskForRematch(anna);
        Pass();
        Assert.Equal(ChallengeRejectType.VALIDATION_MYSELF, Reason(anna));
        // A draw ends the match without any play. Ben can accept it only after the proposal was
        // handled, hence the turns in between.
        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        Pass();
        ben.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
        Pass();
        // Anna reports first and asks again while Ben hasn't reported yet. Her request must then
        // neither be refused nor reach him.
        anna.Report(null);
        AskForRematch(anna);
        Pass();
        // Ben is still at the table.
        Assert.Single(ben.Guest.Heard, line => line.StartsWith("Cplx"));
        ben.Report(null);
        table.Clock.Advance(TimeSpan.FromSeconds(1));
        // The first Cplx came from the opening challenge. The second is Anna's request, which gets
        // to Ben once he has reported too.
        table.Until(() => ben.Guest.Heard.Count(line => line.StartsWith("Cplx")) == 2 && !anna.IsAtTable);
        // Asking twice doesn't make up for Ben's consent, so Anna stays without a table.
        AskForRematch(anna);
        Pass();
        Assert.False(anna.IsAtTable);

        // Ben sends a rematch request of his own instead of confirming Anna's, and that is enough
        // to start the match.
        AskForRematch(ben);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        Assert.Equal(2, table.Server.MatchRecords.ListOf(GameZone.Carambole, [Id("Anna"), Id("Ben")]).Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void RandomChallengesAllEndWithAnAnswer(int seed)
    {
        var random = new Random(seed);
        MatchPlayer[] players =
            [.. Enumerable.Range(0, 10).Select(index => new MatchPlayer(table, $"Player{index}", coins: 2000))];
        // The ids are kept with the guest and not with the player, so that a challenge sent over
        // an earlier connection doesn't count as open after the player has reconnected.
        var asked = new List<(Guest Guest, string Id)>();
        bool haveMet = false;
        for (int step = 0; step < 400; step++)
        {
            // Checked before each step, because a player who reconnects starts with an empty list of messages.
            haveMet |= players.Any(player => player.Guest.Heard.Exists(line => line.StartsWith("Ccfx")));
            var player = players[random.Next(players.Length)];
            if (!player.Guest.Client.IsConnected)
            {
                player.Enter();
                continue;
            }
            string? open = Open(player).LastOrDefault();
            // The order of the cases matters, as a draw whose condition fails falls through to the
            // next that fits. A 3 refuses the open challenge if there is one, else quits the match
            // if the player is at a table, else challenges somebody. Draws from 5 to 14 confirm
            // instead of refusing, and from 15 on the player always tries a new challenge.
            switch (random.Next(20))
            {
                case 0: player.Guest.Client.Disconnect(); break;
                case 1: player.LookForMatch(); break;
                case < 5 when open != null: Answer(player, ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST, open); break;
                case < 15 when open != null: Answer(player, ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST, open); break;
                case < 15 when player.IsAtTable: player.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER); break;
                default:
                    var other = players[random.Next(players.Length)];
                    // Challenging oneself ends the connection, so such a draw sends nothing.
                    if (other == player) break;
                    // The step serves as the id. A step sends at most one challenge, so no id
                    // occurs twice.
                    Send(player, other.Name, $"{step}", isCustom: random.Next(3) == 0);
                    asked.Add((player.Guest, $"{step}"));
                    break;
            }
            // Adds less than a second per step, about 200 seconds over the 400 steps, so some
            // challenges can also expire along the way.
            table.Clock.Advance(TimeSpan.FromSeconds(random.NextDouble()));
            // Often several players send something before the server answers.
            if (random.Next(3) > 0) table.Turn();
            // Nobody may be in two rooms at once, whatever requests cross each other.
            Assert.All(players, one => Assert.InRange(one.Guest.Client.JoinedRooms.Count, 0, 1));
        }
        // Now nobody sends anything for so long that every open challenge must expire.
        for (int second = 0; second < 50; second++)
        {
            table.Clock.Advance(TimeSpan.FromSeconds(1));
            // Requests about a match are handled when its balls have come to rest.
            table.Until(() => !table.Server.IsWorkingOut);
            Pass();
        }
        // Without a single confirmed challenge, the run would have tested little.
        Assert.True(haveMet);
        Assert.All(players, player =>
        {
            if (player.Guest.Client.IsConnected) Assert.Empty(Open(player));
            // Only matches can cost coins.
            int matches = table.Server.MatchRecords.ListOf(GameZone.Carambole, [Id(player.Name)]).Count;
            // A match can cost a player at most 100 coins and bring at most 50. After 3 matches
            // the gain must lie between -300 and 150, and without a match it must be 0, so a
            // challenge that came to nothing has cost nothing.
            Assert.InRange(player.Gain, -100 * matches, 50 * matches);
        });

        // Takes the ids the player received, then those the player sent, and removes the ones that
        // were answered. With "4" received, "7" sent and a Crjx for "4", only "7" remains. Sent
        // ids come last, so LastOrDefault prefers them and players also try to confirm their own
        // challenges. Comparing four letters lets Chpr match Chprr too, and needs lines of at
        // least that length.
        IEnumerable<string> Open(MatchPlayer player)
        {
            var heard = player.Guest.Heard;
            return heard.Where(line => line[..4] == "Cplx").Select(IdOf)
                .Concat(asked.Where(asked => asked.Guest == player.Guest).Select(asked => asked.Id))
                .Except(heard.Where(line => line[..4] is "Crjx" or "Ccfx" or "Chpr").Select(IdOf));
        }
    }

    void Challenge(MatchPlayer player, string other, string id = "1")
    {
        Send(player, other, id);
        Pass();
    }

    static void Send(MatchPlayer player, string other, string id, bool isCustom = false) => Send(
        player, isCustom ? ExtensionRequestTypes.CHALLENGE_CUSTOM_REQUEST : ExtensionRequestTypes.CHALLENGE_PLAYER_REQUEST, id,
        [player.Name, other], "Players2Mode");

    /// <summary>
    /// Only sends the request, which the server sees at its next turn. The names include the
    /// challenger, who comes first in all the calls here.
    /// </summary>
    static void Send(MatchPlayer player, string command, string id, string[] names, string playersMode) =>
        player.Guest.Client.Request(command, new()
        {
            ["a"] = id,
            ["b"] = names,
            ["c"] = PassportVenue.NAME,
            ["d"] = (string[])[PoolRules.FrenchMode, playersMode],
        });

    /// <summary>
    /// Accepting, refusing and withdrawing differ only in the command. The id is the one the
    /// challenger chose.
    /// </summary>
    static void Answer(MatchPlayer player, string command, string id = "1") =>
        player.Guest.Client.Request(command, new() { ["a"] = id });

    /// <summary>
    /// Needs a match on record, since the index fails on an empty list. A running match is already
    /// listed, so this can be called before it ends.
    /// </summary>
    void AskForRematch(MatchPlayer player) => player.Guest.Client.Request(ExtensionRequestTypes.CHALLENGE_REMATCH_REQUEST, new()
    {
        ["a"] = table.Server.MatchRecords.ListOf(GameZone.Carambole, [Id(player.Name)])[0],
    });

    /// <summary>
    /// Takes away exactly the current balance, so 2000 coins are changed by -2000 and nothing is
    /// left.
    /// </summary>
    void Spend(MatchPlayer player)
    {
        long account = long.Parse(Id(player.Name));
        table.Server.Coins.Change(account, -table.Server.Coins.Balance(account), "test");
    }

    string Id(string name) => $"{table.Server.Accounts.FindByName(name)!.Id}";

    /// <summary>
    /// Looks only at the latest Crjx, so a newer reason hides the older ones, and gives null if
    /// there was none. The cut at 5 skips the four letters of the command and the space before the
    /// JSON.
    /// </summary>
    static string? Reason(MatchPlayer player) =>
        player.Guest.Heard.FindLast(line => line.StartsWith("Crjx")) is { } line
            ? SfsObject.FromJson(line[5..]).Get<string>("b") : null;

    static string IdOf(string line) => SfsObject.FromJson(line[5..]).Get<string>("a");

    /// <summary>
    /// Takes a fixed number of turns instead of waiting for a condition, so it also suits checks
    /// that something does not happen. The clock stands still meanwhile.
    /// </summary>
    void Pass()
    {
        for (int turn = 0; turn < 5; turn++) table.Turn();
    }
}
