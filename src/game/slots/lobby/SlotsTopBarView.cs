/*
 * Shows who is playing, with the slots level, the progress to the next one, and the coins. Create
 * lays out the parts and gives the view those that change. Avatar and name are renewed by Render
 * when the session reports a saved player, whereas OnFrame compares the points in each frame and
 * touches level and bar only after a change.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The player's avatar, slots level and coins.</summary>
public sealed class SlotsTopBarView(LocalizedText level, ProgressBar bar) : View, IFrameUpdated
{
    public const float Width = 434;

    /// <summary>
    /// No points have been shown while this is -1, so even a player with 0 points gets a level in
    /// the first frame.
    /// </summary>
    long shownPoints = -1;

    [Inject] public ISession Session { get; set; } = null!;

    public static DisplayObject Create()
    {
        // The middle of the bar is x = 0, so its left edge is at -217 and the texts start at 54 +
        // 16 - 217 = -147.
        const float face = 54, textX = face + 16 - Width / 2;
        var portrait = Portraits.Face(face).At((face - Width) / 2 + 4, 0);
        var name = Texts.Line(() => "", Typography.Body, Palette.Ivory, 170, TextAlign.Left).At(textX, 13);
        var level = Texts.Line(() => "", Typography.Caption, Palette.Mist, 74, TextAlign.Left).At(textX, -13);
        var bar = ProgressBar.Create(84, 12).At(textX + 122, -13);
        var view = new SlotsTopBarView(level.Get<LocalizedText>()!, bar.Get<ProgressBar>()!)
        {
            Portrait = portrait.Get<AvatarDisplayView>()!,
            Name = name.Get<LocalizedText>()!,
        };
        var ground = new Frame(Width, 62, 31) { Color = new(0x90000000) };
        return new DisplayObject("Player") { Components = { ground, view } }.With(
            portrait, name, level, bar, PlayerCoinsView.Create(160).At(Width / 2 - 90, 0));
    }

    public required AvatarDisplayView Portrait { get; init; }
    public required LocalizedText Name { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerSaved, Render);
        // The player may have been saved before the view began to listen, so the first display
        // can't wait for the event.
        Render();
    }

    void Render()
    {
        if (Session.Player is not { } player) return;
        Portrait.BindAvatar(player.Avatar);
        Name.Text = () => player.ShownName();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        long points = Session.Player?.SlotsPoints ?? 0;
        if (points == shownPoints) return;
        // The calculator gives the part that is still missing: with 0.3 to go, the bar stands at
        // 0.7.
        float share = 1 - LevelCalculator.PercentageToNextSlotsLevel(points);
        // The first value is set directly, and only later changes go through FillTo.
        if (shownPoints < 0) bar.Value = share;
        else bar.FillTo(share);
        shownPoints = points;
        level.Text = () => $"{Trans.Labels.LEVEL} {LevelCalculator.CalculateSlotsLevel(points)}";
    }
}
