using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Billiards;

/// <summary>Adds the services of the screen to the match's context.</summary>
public sealed class TableContext(Context root, GameStrange scene) : GameContext(root, scene)
{
    protected override void MapGame()
    {
        base.MapGame();
        Injector.Bind<Seats>();
        Injector.Bind<GameGoal>();
        Injector.Bind<IMatchScore, PoolMatchScore>();

        AtStart<SnapEnvironmentCommand>();
        Listen(Injector.Get<MatchManager>().Finished, Run<OpenMatchSummaryCommand>);

        Injector.Bind<PhraseAnswerMachine>();
        var chat = Injector.Get<MatchTalk>();
        // Online, the chat begins when the player joins the match's room. An offline match has no room, so it begins here.
        if (Injector.Get<MatchManager>().Match is { } match) chat.Begin(match);
        Listen(Injector.Get<TableTalk>().Said, phrase => chat.Receive(phrase.Player, phrase.Text));
        Listen(chat.Received, Run<HearPlayerCommand>);
        Listen(Injector.Get<RelationshipManager>().FriendsChanged, Run<TellFriendshipCommand>);
        Listen(Injector.Get<SmartfoxServerConnector>().ObjectReceived, message =>
        {
            if (message.Data.Get<string>("T") == MatchRelationshipUpdated.Code) chat.RefreshFriends();
        });
    }
}
