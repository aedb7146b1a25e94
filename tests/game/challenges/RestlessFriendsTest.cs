using Zorvanta.Contract;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Challenges;

/// <summary>
/// Three friends press random buttons at random moments. One of them chooses a name on the way. They change to another zone, and
/// they are disconnected. In the end nobody waits for an answer, every player with a seat is at their table, and each chat
/// message has reached its receiver. The environment variable RESTLESS_SEEDS sets how many random sequences are tried.
/// </summary>
public sealed class RestlessFriendsTest : IDisposable
{
    /// <summary>Seconds of random presses, and seconds after them in which open questions are answered or time out.</summary>
    const double Activity = 45, Rest = 50;

    readonly List<OnlineGame> games = [];
    readonly List<(OnlineGame From, OnlineGame To, string Text)> said = [];

    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("RESTLESS_SEEDS") ?? "2"))];

    public void Dispose()
    {
        foreach (var game in Enumerable.Reverse(games)) game.Dispose();
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void GetTheirAnswersSeatsAndChatLinesInTheEnd(int seed)
    {
        var random = new Random(seed);
        games.Add(new OnlineGame().EnterAs("Anna"));
        games.Add(new OnlineGame(beside: games[0]).EnterAs("Ben"));
        games.Add(new OnlineGame(beside: games[0]));
        games[2].WaitFor("Home");
        foreach (var game in games)
            game.Get<RelationshipManager>().AddFriendsToSessionPlayer([.. games.Where(other => other != game).Select(Me)]);

        double[] delays = new double[games.Count];
        for (double time = 0; time < Activity; time += Engine.Stage.FixedStep)
        {
            games[0].Run(Engine.Stage.FixedStep);
            for (int i = 0; i < games.Count; i++)
            {
                if ((delays[i] -= Engine.Stage.FixedStep) > 0) continue;
                delays[i] = random.NextDouble() * 1.5;
                Act(games[i], random);
            }
        }
        games[0].Run(Rest);

        Assert.All(games, game =>
        {
            string where = $"{Me(game).Username} in {game.Scene}";
            Assert.False(game.Reads(Trans.Challenge.waiting_player_confirmation), where);
            Assert.False(game.Reads(Trans.Challenge.CONFIRM_CHALLENGE), where);
            bool hasSeat = game.Server!.MatchRecords.FindOpen().Exists(match => match.playerIds.Contains(Me(game).UserId));
            if (hasSeat) Assert.Equal("Match", game.Scene);
            Assert.NotEqual("Limbo", game.Scene);
        });
        Assert.All(said, line =>
        {
            var received = games.SelectMany(game => game.Get<ChatContainer>().PrivateChats.SelectMany(
                chat => chat.AllMessages.Where(message => !message.IsMine && message.RawMessage == line.Text)
                    .Select(_ => (Reader: game, chat.Talker!.UserId))));
            Assert.Equal([(line.To, Me(line.From).UserId)], received);
        });
    }

    static SessionPlayer Me(OnlineGame game) => game.Get<ISession>().Player!;

    /// <summary>Makes one random press, or sends one chat message to a friend.</summary>
    void Act(OnlineGame game, Random random)
    {
        // One of the players is changing to another zone.
        if (games.Exists(one => one.Stage.RootContext == null || one.Get<ISession>().Player == null)) return;
        string[] captions =
        [
            Trans.HomeButtons.PLAY, Trans.Get("Venues/Passport"), Trans.Buttons.PLAY_NOW,
            Trans.UserProfile.CHALLENGE, Trans.UserProfile.CUSTOM_CHALLENGE,
            Trans.Challenge.SEND_CHALLENGE, Trans.Challenge.CONFIRM_CHALLENGE, Trans.Challenge.REFUSE_CHALLENGE,
            Trans.Challenge.REMATCH, Trans.Buttons.GO_TO_HOME, Trans.Buttons.PLAY_AGAIN, Trans.Buttons.YES,
        ];
        var other = games[(games.IndexOf(game) + random.Next(1, games.Count)) % games.Count];
        string[] possible = [.. captions.Where(game.CanClick)];
        switch (random.Next(16))
        {
            case 0:
                game.Press(Key.Escape);
                break;
            case 1 when game == games[2] && Me(game).UserId.Length > 0 && game.Scene == "Home":
                game.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Carl" });
                break;
            case 2 or 3 when !Me(game).IamAnyKindGuest():
                string text = $"line {said.Count}";
                if (game.Get<PrivateTalk>().Send(Me(other), text)) said.Add((game, other, text));
                break;
            case < 7 when game.Scene == "Home" && game.Get<IPanelLoader>().IsBufferEmpty():
                game.Get<HomeMenu>().Open(HomePlace.Friends);
                break;
            case < 7 when game.CanClick(Me(other).ShownName()):
                game.ClickAt(Me(other).ShownName());
                break;
            case 14 when game.Scene == "Home":
                game.Get<GameChange>().GoTo(GameZone.All[random.Next(GameZone.All.Count)]);
                break;
            case 15:
                // Lets the chat messages arrive before the game is disconnected.
                games[0].Run(0.1);
                game.Cut(random.NextDouble() * 2);
                break;
            default:
                if (possible.Length > 0) game.ClickAt(possible[random.Next(possible.Length)]);
                break;
        }
    }
}
