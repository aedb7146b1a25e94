/*
 * Registers a function for each of three scenes, which checks whether the scene makes sense in
 * this game and for this player, prepares an offline match where the scene needs one, and goes
 * there. The checks run when the function is called, not at registration.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>Lets the setting <c>--scene</c> open the scenes between the lobby and a match.</summary>
static class WaysIn
{
    public static void AddTo(FirstScene firstScene, Injector services)
    {
        var config = services.Get<ApplicationConfiguration>();
        var matches = services.Get<OfflineMatchStarter>();
        Add(LobbyScenes.CustomVenue, () => !VenuesContainerView.IsSpared(services.Get<ISession>().Player!),
            "new players skip it. Play a match first.");
        Add(LobbyScenes.CustomMatch, config.HasMatchSettingsToConfig, "this game has only one mode.", matches.SetUp);
        Add(LobbyScenes.CustomPlayers, config.IsEnabledCustomPlayers, "in this game two people take turns.", matches.SetUp);

        // The function returns null after opening the scene, or else the reason why it stays
        // closed. In that case nothing has been prepared.
        void Add(string scene, Func<bool> isThere, string whyNot, Action? prepare = null) => firstScene.Add(scene, () =>
        {
            if (!isThere()) return whyNot;
            prepare?.Invoke();
            services.Get<ISceneController>().Go(scene);
            return null;
        });
    }
}
