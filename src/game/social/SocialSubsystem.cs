/*
 * Connects the social services to the root context and routes the server's answers to them.
 * CoreContext calls LoadServices on the subsystems before it calls LoadCommands on them, so the
 * services are registered by the time message types are bound to them. Most bindings only hand the
 * decoded answer to a provider, which matches it with the requests it keeps open. Start needs the
 * gallery from the injector and adds the badge panel to it.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Social;

/// <summary>Data about other players: who is online, friends and rankings.</summary>
public sealed class SocialSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage) => SocialExhibits.LoadLayouts(stage);

    public override void LoadServices(Context context)
    {
        // These are shared because they keep state: a provider's open requests are in its own
        // buffers, so an answer must reach the same instance that sent the request.
        context.Injector.Share<PlayerInfoManager>();
        context.Injector.Share<PlayerInfoProvider>();
        context.Injector.Share<OnlinePlayerProvider>();
        context.Injector.Share<PlayersInSight>();
        context.Injector.Share<RelationshipManager>();
        context.Injector.Share<RelationshipProvider>();
        context.Injector.Share<HighscoreProvider>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind<OnPlayersInfoResponseCommand>(PLAYERS_INFO_RESPONSE);
        // This answer has only ids. The provider then requests the players themselves, so the
        // caller's callback waits for that second step.
        context.Messages.Bind(PLAYERS_IDS_NAME_MATCH_RESPONSE,
            (PlayerInfoProvider players, IdsUsernameMatchResponse answer) => players.AddPlayerIdsMatch(answer));
        context.Messages.Bind(ONLINE_PLAYER_LIST_RESPONSE,
            (OnlinePlayerProvider players, OnlinePlayerListResponse answer) => players.AddPlayerIds(answer));
        context.Messages.Bind(ONLINE_PLAYER_COUNT_RESPONSE,
            (OnlinePlayerProvider players, OnlinePlayerCountResponse answer) => players.SetOnlinePlayerCount(answer.Count));
        context.Messages.Bind(PLAYERS_IN_SIGHT_RESPONSE, (PlayersInSight sight, PlayersInSightResponse news) => sight.Hear(news));
        context.Messages.Bind(PLAYERS_IN_GAME_RESPONSE,
            (OnlinePlayerProvider players, PlayersInGameResponse answer) => players.SetPlayersInGame(answer));
        context.Messages.Bind(USER_FRIEND_RESPONSE,
            (RelationshipProvider relationships, PlayerFriendsResponse answer) => relationships.AddUserFriends(answer));
        context.Messages.Bind(HIGHSCORE_RESPONSE,
            (HighscoreProvider highscores, HighscoreResponse answer) => highscores.AddResponse(answer));
        context.Messages.Bind(USER_RANKING_RESPONSE,
            (HighscoreProvider highscores, RankingResponse answer) => highscores.AddRankingResponse(answer));
    }

    public override void Start(Injector services) => SocialExhibits.AddTo(services.Get<Gallery>());
}
