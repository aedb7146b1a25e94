/*
 * Builds the rating panel and decides what follows when the player sends a rate. Build creates the
 * view first, because the stars are stored in its array and the buttons call its methods, and
 * attaches it to the panel last. Clicking a star runs Choose, which stores the rate and repaints
 * the stars; SendRate then reads the stored rate and branches on it.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Asks for a rating of one to five stars. After a low one, it asks what could be better. After a high one, it offers to open the
/// game's store page, if there is one.
/// </summary>
public sealed class RateAppView : View
{
    public const string RESOURCES_NAME = "Home/Rate App Panel";

    const float Width = 560, Height = 400, StarSize = 68;
    const int Stars = 5, Few = 2, Many = 4;

    readonly DisplayObject opinion =
        Texts.Line(() => Trans.HomeButtons.select_a_start_rate, Typography.Body, Palette.Mist, Width - 80);
    readonly Sprite[] stars = new Sprite[Stars];
    /// <summary>
    /// Is 0 until a star is chosen, then 1 to 5. SendRate takes 0 as no choice.
    /// </summary>
    int currentRate;

    [Inject] public RateManager RateManager { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public GameSettings Settings { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new RateAppView();
        var panel = Surfaces.PopUp(() => Trans.HomeButtons.rate_the_app, Width, Height, out var window);
        // The injected properties are still null here, so the handler of the quiet button reads
        // PanelLoader only when it is clicked.
        window.With(
            Layout.Row(Measures.Near, [.. Enumerable.Range(0, Stars).Select(view.CreateStar)]).At(0, 48),
            view.opinion.At(0, -24),
            Layout.Row(Measures.Gap,
                Buttons.Quiet(() => Trans.HomeButtons.no_opinion, () => view.PanelLoader.Back(), 220),
                Buttons.Primary(() => Trans.HomeButtons.rate_send, view.SendRate, 220)).At(0, -122));
        return panel.With(view);
    }

    DisplayObject CreateStar(int index)
    {
        var star = Icons.Create(Icons.StarOutline, StarSize, Palette.Faint);
        stars[index] = star.Get<Sprite>()!;
        return star.With(new TouchArea { Clicked = () => Choose(index + 1) }).With(new Button()).With(new SoundButtonView());
    }

    void Choose(int rate)
    {
        currentRate = rate;
        // Rate 3 fills the stars at index 0, 1 and 2 and resets the other two, so a lower choice
        // also clears stars.
        for (int i = 0; i < Stars; i++)
            (stars[i].Name, stars[i].Color) = i < rate ? (Icons.Star, Palette.BrassLight) : (Icons.StarOutline, Palette.Faint);
        opinion.Get<LocalizedText>()!.Text = () => Trans.Get($"HomeButtons/rate_{rate}_star");
    }

    void SendRate()
    {
        if (currentRate == 0)
        {
            Notifications.Toast(Trans.HomeButtons.select_a_start_rate);
            return;
        }
        PanelLoader.Back();
        // Rates 4 and 5 without a valid absolute address for the store page fall through to the
        // plain thanks below.
        if (currentRate >= Many && Uri.TryCreate(Settings.StorePage, UriKind.Absolute, out var page))
        {
            var machine = Stage.Services.Machine;
            Notifications.Confirm(
                Trans.HomeButtons.rate_on_store_page, Trans.HomeButtons.open_store_page, Trans.HomeButtons.no_opinion, () =>
                {
                    Notifications.Toast(Trans.HomeButtons.thanks_for_your_opinion);
                    machine.OpenPage(page);
                });
            return;
        }
        // Rate 3 ends here, while 1 and 2 go on to the question.
        if (currentRate > Few)
        {
            Notifications.Toast(Trans.HomeButtons.thanks_for_your_opinion);
            return;
        }
        Notifications.Message(Trans.HomeButtons.how_can_improve, reason =>
        {
            RateManager.SendBadAppOpinion(reason);
            Notifications.Toast(Trans.HomeButtons.thanks_for_your_opinion);
        });
    }
}
