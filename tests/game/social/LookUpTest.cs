using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Social;

/// <summary>
/// Players a, b, c and me; matches 1 (a against b), 2 (b against c) and 3 (a against b, still running). A script asks for players
/// (?ab), for their newest records (!ab) or for matches (?12); records come (+ab, +12), seconds pass (w41), the scene changes
/// (x). What happens: the server is asked ([ab]), and a caller gets what it asked for (=ab).
/// </summary>
public sealed class LookUpTest
{
    static readonly Serializer Json = new();

    static readonly Dictionary<char, string> Seats = new() { ['1'] = "ab", ['2'] = "bc", ['3'] = "ab" };

    [Theory]
    [InlineData("?", "=")]
    [InlineData("?ab +a +b", "[ab] =ab")]
    [InlineData("?ab +b +a", "[ab] =ab")]
    [InlineData("?ab +c +ba", "[ab] =ab")]
    [InlineData("+b ?ab +a", "[a] =ab")]
    [InlineData("?aa +a", "[a] =a")]
    [InlineData("?m ?am +a", "=m [a] =am")]
    [InlineData("?a ?a ?ab +ab", "[a] [b] =a =a =ab")]
    [InlineData("?a w40 ?a w41 ?a +a", "[a] [a] =a =a =a")]
    [InlineData("+a w599 ?a w1 ?a", "=a [a]")]
    [InlineData("+a !a ?a +a", "[a] =a =a")]
    [InlineData("?a x +a ?a", "[a] =a")]
    [InlineData("?12 +2 +1 +cab", "[12] [abc] =12")]
    [InlineData("+abc ?12 +1 ?2 +2", "[12] [2] =12 =2")]
    [InlineData("+abc ?21 +21 ?12", "[21] =21 =12")]
    [InlineData("+abc ?13 +13 ?13 +3", "[13] =13 [3] =13")]
    [InlineData("?1 x +1 +ab ?1", "[1] =1")]
    public void AnswersReachThoseWhoAsked(string script, string expected)
    {
        using var game = new TestGame();
        game.Run(0.1);
        game.SavePlayer(new(new() { userId = "m", username = "m" }, "car"));
        var happened = new List<string>();
        game.Server.Requested += (_, body) =>
        {
            if (body is ObjectInfoRequest request) happened.Add($"[{string.Concat(request.Ids)}]");
        };

        foreach (string step in script.Split(' '))
        {
            string[] ids = [.. step[1..].Select(id => $"{id}")];
            bool isMatch = ids.Length > 0 && Seats.ContainsKey(step[1]);
            switch (step[0])
            {
                case '?' when isMatch:
                    game.Get<MatchInfoProvider>().RequestMatchInfoList(ids, matches =>
                    {
                        Assert.All(matches, match => Assert.Equal(Seats[match.Id[0]], Names(match.Players)));
                        happened.Add($"={string.Concat(matches.Select(match => match.Id))}");
                    });
                    break;
                case '?':
                    game.Get<PlayerInfoProvider>().RequestPlayerInfoList(ids, Note);
                    break;
                case '!':
                    game.Get<PlayerInfoProvider>().RequestPlayerInfoList(ids, Note, PlayerInfoManager.NEW_TERM_DATA);
                    break;
                case '+' when isMatch:
                    Answer(ExtensionRequestTypes.MATCHES_INFO_RESPONSE, ids.Select(id => Json.Serialize(new MatchDto
                    {
                        id = id,
                        playerIds = [.. Seats[id[0]].Select(player => $"{player}")],
                        state = new() { state = id == "3" ? "OPEN" : "CLOSED" },
                    })));
                    break;
                case '+':
                    Answer(ExtensionRequestTypes.PLAYERS_INFO_RESPONSE,
                        ids.Select(id => Json.Serialize(new PlayerDto { userId = id, username = id })));
                    break;
                case 'w':
                    game.Clock.Advance(int.Parse(step[1..]));
                    break;
                default:
                    game.SceneController.Go(LobbyScenes.Home);
                    break;
            }
        }
        Assert.Equal(expected, string.Join(' ', happened));

        void Note(IReadOnlyList<Player> players) => happened.Add($"={Names(players)}");

        void Answer(string code, IEnumerable<string> records) =>
            game.Get<ServerMessages>().Receive(code, new() { ["l"] = records.ToArray() });
    }

    [Fact]
    public void TheListOfPlayersOnlineUpdatesKnownPlayers()
    {
        using var game = new TestGame();
        game.Run(0.1);
        var players = game.Get<PlayerInfoManager>();
        // The last one plays another game, of which this list says nothing.
        players.AddPlayersDtos("abz".Select(id => new PlayerDto
        {
            userId = $"{id}",
            zoneAlias = id == 'z' ? "ba8" : "car",
            playerStatus = new() { status = "id" },
        }));
        var updates = new List<string>();
        players.Updated.Add(
            player => updates.Add($"{player.UserId} {player.PlayerStatus.status} {player.Points}"));
        var lists = new List<string>();
        for (int i = 0; i < 2; i++)
        {
            game.Get<OnlinePlayerProvider>().RequestOnlinePlayerIds(
                list => lists.Add(string.Join(' ', list.Select(player => player.UserId))));
        }

        Answer("c|7|id", "a|3000000000|om");
        Answer("a|1|id");
        Answer("a|1|id", "b|many|id");

        Assert.Equal(["c a", "c a"], lists);
        Assert.Equal(["a om 0", "b of 0", "a om 3000000000", "a id 3000000000", "a id 1"], updates);
        Assert.Single(game.Warnings);

        void Answer(params string[] entries) =>
            game.Get<ServerMessages>().Receive(ExtensionRequestTypes.ONLINE_PLAYER_LIST_RESPONSE, new() { ["p"] = entries });
    }

    static string Names(IEnumerable<Player> players) => string.Concat(players.Select(player => player.Username));
}
