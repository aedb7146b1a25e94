using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Lets the player choose the modes of a match. An offline match has one, for an online match several can be acceptable.
/// </summary>
/// <param name="twoPlay">The hint that two people take turns, shown if the game has no computer opponent.</param>
public sealed class CustomMatchView(FormView form, LocalizedText title, DisplayObject twoPlay, HomeButtonView home) : View
{
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public MatchSessionConfigurator Matches { get; set; } = null!;
    [Inject] public LimboSession LimboSession { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public AnalyticsManager Analytics { get; set; } = null!;

    bool IsOnline => Matches.GetMatch()?.IsOnline() == true;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(home.OnPressHome);
        if (!AppConfig.HasMatchSettingsToConfig())
        {
            // The scene is skipped. The player doesn't see it, because the curtain stays closed.
            GoOn(AppConfig.GetDefinition());
            return;
        }
        // Fields with a single option need no question.
        var choices = new ConfigDefinition();
        foreach (var field in AppConfig.GetDefinition().GetFields())
            if (field.CountOptions() > 1) choices.AddField(field);
        form.Init(choices, IsOnline);
        twoPlay.IsActive = !IsOnline && !AppConfig.IsEnabledCustomPlayers();
        if (!IsOnline) return;
        title.Text = () => Trans.CustomMatch.WHICH_GAMES;
        if (LimboSession.LoadCustomConfiguration() is { } last) form.Refresh(last);
    }

    public void Submit()
    {
        if (IsOnline) Analytics.SendEvent(AnalyticsEvents.USER_GO_TO_LIMBO_BY_CUSTOM_MATCH);
        GoOn(form.GetConfig());
    }

    void GoOn(IConfigDefinition chosen)
    {
        if (IsOnline)
        {
            LimboSession.SaveCustomConfiguration(chosen);
            SceneController.Go(LobbyScenes.Limbo);
            return;
        }
        Matches.SetMatchConfig(AppConfig.GetDefinition());
        Matches.SetMatchConfig(chosen);
        SceneController.Go(LobbyScenes.CustomPlayers);
    }
}
