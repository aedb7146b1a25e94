/*
 * Runs several complete games against the server of one host game and keeps its own record of what
 * was said and played. The seed decides which event comes next and whom it concerns. Each event
 * acts through the friends' games or the server's records and notes in said and played what must
 * be visible later. Check then asks each friend's game for friends, matches and chats, and
 * compares them with that record.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Game.Account;
using Zorvanta.Game.Challenges;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Social;

/// <summary>
/// Five friends play, chat, challenge each other, choose names, restart the game and change to other computers, in random order.
/// In the end, all of them must see what has happened. FRIENDS_SEEDS sets how many random orders are tried.
/// </summary>
public sealed class FiveFriendsTest : IDisposable
{
    const int Friends = 5, Events = 40;

    /// <summary>
    /// Each computer is a subfolder. A game opened on the same one again finds its player there,
    /// and a new one starts with a new guest.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("friends");
    readonly List<Friend> friends = [];
    /// <summary>
    /// Kept in the order of writing, because FirstLine is an index into this list.
    /// </summary>
    readonly List<(int From, int To, string Text)> said = [];
    readonly List<(int Winner, int Loser)> played = [];
    readonly OnlineGame host = new();

    /// <summary>
    /// Without the variable the seeds are 1 and 2. The same seed repeats the same choices, which
    /// helps to replay a failure.
    /// </summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("FRIENDS_SEEDS") ?? "2"))];

    /// <summary>
    /// The friends' games go before the host whose server they use, and the folder goes last, when
    /// no game works in it any more.
    /// </summary>
    public void Dispose()
    {
        foreach (var friend in friends) friend.Game.Dispose();
        host.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void AllFriendsSeeWhatHasHappened(int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < Friends; i++) friends.Add(new(Open($"{i}")) { Folder = $"{i}" });
        // Begins only after all games are open, since each friend needs the players of all others.
        foreach (var friend in friends)
        {
            friend.Game.Get<RelationshipManager>().AddFriendsToSessionPlayer(
                [.. friends.Where(other => other != friend).Select(other => other.Me)]);
        }
        host.Run(0.5);

        for (int i = 0; i < Events; i++)
        {
            // The offset is 1 to 4, so nobody is paired with themselves: 3 with an offset of 4
            // gives 7 % 5 = 2.
            int one = random.Next(Friends), other = (one + random.Next(1, Friends)) % Friends;
            // Out of ten numbers, four lead to a message, two to a match and one to each of the
            // other events.
            switch (random.Next(10))
            {
                case < 4:
                    Say(one, other, $"line {i}");
                    break;
                case < 6:
                    Play(one, other);
                    break;
                case 6:
                    Challenge(one, other);
                    break;
                case 7:
                    Name(one);
                    break;
                case 8:
                    Restart(friends[one], friends[one].Folder);
                    break;
                default:
                    GoElsewhere(one, $"{one} since {i}");
                    break;
            }
        }
        foreach (int one in Enumerable.Range(0, Friends)) Check(one);
    }

    void Say(int from, int to, string text)
    {
        // The server limits how fast a player can write.
        host.Run(2);
        Assert.True(friends[from].Game.Get<PrivateTalk>().Send(friends[from].Know(friends[to]), text));
        said.Add((from, to, text));
        host.Run(0.3);
    }

    /// <summary>Adds a match to the server's records, which the first player has won.</summary>
    void Play(int winner, int loser)
    {
        // Writes straight to the records, as no match is really played. It must be opened before
        // it can be closed with its result.
        var records = host.Server!.MatchRecords;
        var match = new MatchDto
        {
            playerIds = [friends[winner].Me.UserId, friends[loser].Me.UserId],
            venue = new() { bet = 100 },
        };
        records.Open("car", match);
        match.matchFinishInfo = new()
        {
            results =
            {
                ["server"] = new()
                {
                    firstPositionNames = [friends[winner].Me.Username],
                    firstPositionIds = [friends[winner].Me.UserId],
                    secondPositionNames = [friends[loser].Me.Username],
                },
            },
        };
        records.Close(match);
        played.Add((winner, loser));
    }

    void Challenge(int from, int to)
    {
        var challenge = friends[from].Game.Get<ChallengeManager>().ChallengePlayer(
            friends[from].Know(friends[to]), VenueConfiguration.Standard[0]);
        host.Run(0.3);
        var received = friends[to].Game.Get<ChallengeManager>().NextReceived;
        Assert.Equal(friends[from].Me.ShownName(), received?.Opponent.ShownName());
        // The challenger takes the challenge back. Otherwise it would still be waiting, and a
        // later challenge to the same friend might not be the next one received.
        friends[from].Game.Get<ChallengeManager>().Reject(challenge);
        host.Run(0.3);
        Assert.Null(friends[to].Game.Get<ChallengeManager>().NextReceived);
    }

    void Name(int one)
    {
        // A name can be chosen only once here. For a friend who already has one, the event does
        // nothing.
        if (!friends[one].Me.IamRegisteredGuest()) return;
        friends[one].Game.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = $"Friend_{one}" });
        host.RunUntil(() => !friends[one].Me.IamRegisteredGuest(), "name");
        host.Run(0.3);
    }

    void GoElsewhere(int one, string device)
    {
        var friend = friends[one];
        var accounts = host.Server!.Accounts;
        // Name and token have to be fetched before the old game is disposed, because Me reads from
        // that game.
        string name = friend.Me.Username, token = accounts.IssueToken(accounts.FindByName(name)!);
        friend.Folder = device;
        // Messages up to now stay on the old computer. With 12 lines said, Check expects only
        // those from index 12 on.
        friend.FirstLine = said.Count;
        friend.Game.Dispose();
        friend.Game = Open(device);
        friend.Game.Get<Login>().SubmitSessionTokenLogin(name, token);
        host.RunUntil(() => friend.Game.Get<ISession>().Player?.Username == name, "log-in elsewhere");
        host.Run(1);
    }

    /// <summary>
    /// Opens the same folder without logging in. The equal id proves that the account was found
    /// again from what the folder holds.
    /// </summary>
    void Restart(Friend friend, string device)
    {
        string id = friend.Me.UserId;
        friend.Game.Dispose();
        friend.Game = Open(device);
        Assert.Equal(id, friend.Me.UserId);
    }

    OnlineGame Open(string device)
    {
        var game = new OnlineGame(beside: host, folder: folder.CreateSubdirectory(device).FullName);
        // A new game logs in by itself. It is ready when the server has made its player more than
        // a plain guest and the home scene is open.
        host.RunUntil(() => game.Get<ISession>().Player?.IamGuest() == false && game.Scene == "Home", "home");
        host.Run(0.5);
        return game;
    }

    /// <summary>Checks that one of the friends sees what has happened.</summary>
    void Check(int one)
    {
        var friend = friends[one];
        IReadOnlyList<Player> list = [];
        friend.Game.Get<PlayerInfoProvider>().RequestPlayerInfoList(friend.Me.FriendsIds, found => list = found);
        IReadOnlyList<MatchInfo> matches = [];
        // Two requests in a row: the first finds the ids of the matches, and its answer starts the
        // second for their contents. Both lists stay empty until the host has run, so a missing
        // answer shows up as a difference.
        friend.Game.Get<MatchListProvider>().RequestUserMatches([friend.Me.UserId],
            ids => friend.Game.Get<MatchInfoProvider>().RequestMatchInfoList(ids, found => matches = found));
        host.Run(0.5);

        // The order counts too: friends are listed as they were added, with the names they bear
        // now.
        Assert.Equal(
            friends.Where(other => other != friend).Select(other => other.Me.ShownName()),
            list.Select(player => player.ShownName()));
        // The newest match comes first. A win followed by a defeat is therefore expected as false,
        // true.
        Assert.Equal(
            played.Where(match => match.Winner == one || match.Loser == one).Select(match => match.Winner == one).Reverse(),
            matches.Select(match => HasWon(match, friend.Me)));
        Assert.All(matches, match => Assert.Single(match.Players, player => HasWon(match, player)));

        var chats = friend.Game.Get<ChatContainer>().PrivateChats;
        // Each talker may have only one chat, even after a change of name or a restart.
        Assert.Equal(chats.Count, chats.Select(chat => chat.Talker!.UserId).Distinct().Count());
        for (int i = 0; i < Friends; i++)
        {
            // Takes the lines between these two in both directions and marks those this friend
            // wrote. For the friend's own index nothing is found, because nobody writes to
            // themselves.
            var lines = said.Skip(friend.FirstLine)
                .Where(line => (line.From, line.To) == (one, i) || (line.From, line.To) == (i, one))
                .Select(line => (line.From == one, line.Text)).ToArray();
            var chat = chats.SingleOrDefault(chat => friends[i].Me.Is(chat.Talker));
            // A missing chat counts as an empty one, so it passes only if nothing was said since
            // FirstLine.
            Assert.Equal(lines, chat?.AllMessages.Select(line => (line.IsMine, line.Message)) ?? []);
            if (chat != null) Assert.Equal(friends[i].Me.ShownName(), chat.Talker!.ShownName());
        }
    }

    /// <summary>
    /// Winners are compared by name, so this also fails if a match still bears a name that the
    /// player has changed since.
    /// </summary>
    static bool HasWon(MatchInfo match, Player player) => match.MatchResult!.firstPositionNames.Exists(player.IsCalled);

    sealed class Friend(OnlineGame game)
    {
        public OnlineGame Game { get; set; } = game;
        public required string Folder { get; set; }

        /// <summary>
        /// The first chat message since this friend began to use this computer. Earlier ones are on another computer.
        /// </summary>
        public int FirstLine { get; set; }

        /// <summary>
        /// Read from the current game each time, so it stays right after a restart or a move.
        /// </summary>
        public SessionPlayer Me => Game.Get<ISession>().Player!;

        /// <summary>Returns another friend's data as this friend's game knows them.</summary>
        public Player Know(Friend other)
        {
            Player? known = null;
            Game.Get<PlayerInfoProvider>().RequestPlayerInfoList([other.Me.UserId], found => known = found[0]);
            // The answer may come later, so the game runs until the callback has set the variable.
            Game.RunUntil(() => known != null, "friend");
            return known!;
        }
    }
}
