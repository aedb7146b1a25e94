using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Shows the new level that the player has reached, and the venue that it opens, if any.</summary>
public sealed class LevelUpSummaryView : View
{
    public const float RIBBON_POSITION = 196;

    const float VenuePosition = -258, MoveTime = 0.5f;

    /// <summary>In milliseconds.</summary>
    const int ShowTime = 5000;

    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    /// <summary>Covers the whole screen.</summary>
    public required TouchArea Ground { get; init; }
    public required DisplayObject Ribbon { get; init; }
    public required DisplayObject Shield { get; init; }
    public required Label Level { get; init; }
    public required DisplayObject Venue { get; init; }
    public required Sprite VenueSprite { get; init; }

    public void Show(MatchFinishInfo info)
    {
        int level = Session.Player!.Level;
        Object.IsActive = true;
        Level.Text = $"{level}";
        Ribbon.MoveTo(0, RIBBON_POSITION, MoveTime, Ease.OutExpo);
        Shield.Scale = 0;
        Shield.ScaleTo(1, MoveTime, Ease.OutBounce);
        var venues = AppConfig.VenueConfiguration;
        for (int i = 0; i < venues.Count(); i++)
        {
            if (venues.Get(i) is not { } venue || venue.MinimumLevel != level) continue;
            VenueSprite.Name = VenueAtlas.RoomOf(venue.Name);
            Venue.IsActive = true;
            Venue.MoveTo(0, VenuePosition, MoveTime, Ease.OutExpo);
        }
        FxManager.Play(FXConst.LEVEL_UP_AFTER_MATCH, 0.8f, unique: true);
        int timer = 0;
        timer = Timer.SetTimeout(GoOn, ShowTime);
        // A click or a key continues at once.
        Ground.Clicked = GoOn;
        PanelLoader.SetCallback(GoOn);

        void GoOn()
        {
            Timer.ClearTimeout(timer);
            Ground.Clicked = null;
            PanelLoader.ClearCallback();
            Object.FadeTo(0, Motion.Long);
            MatchSummaryResultView.Open(PanelLoader, info);
        }
    }
}
