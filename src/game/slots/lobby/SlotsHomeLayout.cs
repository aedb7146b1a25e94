/*
 * Assembles the scene of the slots lobby from the hall, the top bar, the round of buttons, the
 * venue cards and the free coins. Build creates the view first, because buttons call its methods,
 * and then gives it the cards and the free coins that it keeps up to date. Corner and BuildRow
 * place the parts, so that they follow the width of the window.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The scene "SlotsHome".</summary>
static class SlotsHomeLayout
{
    const float Gap = 14, CornerY = 326;

    public static DisplayObject Build()
    {
        var view = new SlotsHomeView();
        var cards = SlotsThemes.All.Select(SlotsVenueCardView.Create).ToList();
        var freeCoins = SlotsFreeCoinsView.Create(view.OpenChests).At(0, -300);
        HomePlace[] places = [HomePlace.Avatar, HomePlace.Vip, HomePlace.Chat, HomePlace.Settings];
        // The view's Init goes through the cards, so they have to be set before the view starts.
        view.Cards = [.. cards.Select(card => card.Get<SlotsVenueCardView>()!)];
        view.FreeCoins = freeCoins.Get<SlotsFreeCoinsView>()!;
        var corner = new DisplayObject("Places")
        {
            Components = { new Stack { IsHorizontal = true, Gap = 10, Pivot = Pivots.Right } },
        }.With([.. places.Select(place =>
                Buttons.Icon(place.Icon).With(new HomePlaceView(place)).With(new ProtectDoubleClickView()))])
            .With(Buttons.Icon(Icons.Home, view.GoToGameHome));
        return new DisplayObject(SlotsScenes.Home)
        {
            Components = { new ContextView(SlotsManager.BindTo) },
            Children =
            {
                SlotsHall.Create(),
                new DisplayObject("Main").With(view).With(
                    Corner(new() { LeftAnchor = 24 + SlotsTopBarView.Width / 2 }, SlotsTopBarView.Create()),
                    Corner(new() { RightAnchor = 24 }, corner),
                    BuildRow(cards).At(0, 22),
                    freeCoins),
            },
        };
    }

    /// <summary>
    /// The anchor moves the origin of the content. The top bar is built around its middle, so half
    /// its width is added to the margin of 24, while the buttons have their pivot on the right and
    /// need only the margin.
    /// </summary>
    static DisplayObject Corner(MyAnchors anchors, DisplayObject content) =>
        new DisplayObject("Corner") { Y = CornerY, Components = { anchors } }.With(content);

    /// <summary>Places the venues side by side, and shrinks them if the window is too narrow.</summary>
    static DisplayObject BuildRow(List<DisplayObject> cards)
    {
        const float step = SlotsVenueCardView.Width + Gap;
        // One more gap than there are cards, which leaves a gap free at both ends of the row.
        var row = new DisplayObject("Venues") { Components = { new FitWidth(cards.Count * step + Gap) } };
        // Centres the row around 0: three cards stand at -1, 0 and 1 steps, four at -1.5, -0.5,
        // 0.5 and 1.5.
        foreach (var (i, card) in cards.Index()) row.Add(card.At((i - (cards.Count - 1) / 2f) * step, 0));
        Texts.SetAlike(row);
        return row;
    }
}
