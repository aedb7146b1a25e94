using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Match;

public sealed class SummaryTest
{
    [Fact]
    public void WhateverThePlayerHasOpenHeSeesHowTheMatchEndedAndGoesOn()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        var (panels, actions, opponent) = (anna.Get<IPanelLoader>(), anna.Get<PlayerActions>(), ben.Get<ISession>().Player!);
        foreach (var open in (Action[])
        [
            () => panels.Go(new PopUpPanelLoaderModel($"Rules Panel/{anna.Get<GameSettings>().Zone}")),
            () => actions.Offer(opponent, actions.AtTable(opponent)),
            OpenVip,
        ])
        {
            anna.BeginMatch(ben);
            anna.Run(3);
            open();
            anna.Run(0.5);
            ben.Get<IMatchServer>().RequestQuitMatch();
            anna.WaitToRead(Trans.Winner.YOU_WON);
            anna.Run(1);
            OpenVip();
            anna.RunUntil(() => anna.CanClick(Trans.Buttons.GO_TO_HOME), "way home", atMost: 15);
            anna.Run(1);
            OpenVip();
            anna.Run(0.5);
            Assert.True(anna.CanClick(Trans.VIP_Shop.become_premium));
            foreach (var game in (OnlineGame[])[anna, ben]) game.Get<ISceneController>().Go(LobbyScenes.Home);
            anna.Run(1);
        }

        // The chat leads there, too.
        void OpenVip() => anna.Get<HomeMenu>().Open(HomePlace.Vip);
    }
}
