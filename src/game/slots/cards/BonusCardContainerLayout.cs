/*
 * Builds the full-screen choice of bonus cards: a veil, a heading, centred rows of cards and a
 * button to close them. Clicks on the cards and the button go to one BonusCardContainerView, which
 * runs the whole course from dealing to closing.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

static class BonusCardContainerLayout
{
    const float Gap = 12, MiddleY = -8;

    /// <summary>Lays out cards over the whole screen: <c>Build(() => Trans.MiniSlots.choose_a_card, 5, 6, 5)</c>.</summary>
    /// <param name="rows">The number of cards in each row, from the top.</param>
    public static DisplayObject Build(Func<string> title, params IReadOnlyList<int> rows)
    {
        // Assigned after the cards exist, because the view needs their list. The click handlers
        // capture the variable, not its present value.
        BonusCardContainerView view = null!;
        var places = new DisplayObject("Cards");
        for (int row = 0; row < rows.Count; row++)
        {
            // Rows are 164 + 12 = 176 apart around MiddleY. Three rows lie at 168, -8 and -184.
            float y = MiddleY + ((rows.Count - 1) / 2f - row) * (BonusCardLayout.Height + Gap);
            for (int i = 0; i < rows[row]; i++)
            {
                // Cards are 156 apart, so five of them run from -312 to 312.
                float x = (i - (rows[row] - 1) / 2f) * (BonusCardLayout.Width + Gap);
                places.Add(BonusCardLayout.Build(card => view.SelectCard(card)).At(x, y));
            }
        }
        // For three rows, top is -8 + 264 = 256. The button mirrors it around MiddleY: -16 - 256 -
        // 48 = -320, which is 48 below the grid.
        float top = MiddleY + rows.Count * (BonusCardLayout.Height + Gap) / 2;
        var heading = Texts.Line(title, Typography.Title, Palette.BrassLight, 800).At(0, top + 36);
        heading.Get<Label>()!.Shadow = Palette.Shadow;
        var close = Buttons.Primary(() => Trans.Buttons.CONTINUE, () => view.Close()).At(0, MiddleY * 2 - top - 48);
        view = new BonusCardContainerView
        {
            Heading = heading,
            Cards = [.. places.Children.Select(card => card.Get<BonusCardView>()!)],
            CloseButton = close,
        };
        var veil = Surfaces.Veil();
        // Darker than usual, so that nothing distracts from the cards.
        veil.Get<ScreenFill>()!.Color = Palette.Veil.WithAlpha(232);
        return new DisplayObject("Bonus Cards").With(veil, heading, close, places.With(new Panel())).With(view);
    }
}
