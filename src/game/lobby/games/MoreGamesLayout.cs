/*
 * Builds a panel with a card for each game except the player's own, a note below the cards and a
 * loading display for the bundle with the posters. Sizes are added up from the parts, and
 * positions are then counted from the panel's or the card's centre. The cards share one
 * MoreGamesView, whose GoTo their buttons call with the card's zone.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The panel with the other games side by side. Each has a picture, the number of players online and a button.</summary>
static class MoreGamesLayout
{
    public const string ResourceName = "More Games Panel";

    const float LineHeight = 84, CardWidth = GamePicture.Width + 2 * Measures.Gap;
    /// <summary>
    /// From top to bottom: a gap, the picture, 84 units for title and counter, the button and
    /// another gap. CreateCard places its parts by the same sum, so a change here has to be matched
    /// there.
    /// </summary>
    const float CardHeight = 2 * Measures.Gap + GamePicture.Height + LineHeight + Measures.ButtonHeight;

    /// <param name="zone">The game that the player is in.</param>
    public static DisplayObject Build(string zone)
    {
        // Has room for two cards with one margin between them. More games in GameZone.All would
        // need a wider panel.
        const float width = 2 * CardWidth + Measures.Margin + 2 * (Surfaces.Rail + Measures.Margin);
        const float noteHeight = 60, height = Measures.TitleBar + Measures.Margin + CardHeight + noteHeight + Surfaces.Rail;
        // Lower edge of the title bar's margin, measured from the centre of the panel. The cards
        // hang from it, and the note follows below them.
        const float top = height / 2 - Measures.TitleBar - Measures.Margin;
        var view = new MoreGamesView();
        return Surfaces.Panel(() => Trans.HomeButtons.MORE_GAMES, width, height).With(view).With(
            Layout.Row(Measures.Margin, [.. GameZone.All.Where(other => other != zone).Select(other => CreateCard(view, other))])
                .At(0, top - CardHeight / 2),
            Texts.Line(() => Trans.Games.comes_along, Typography.Body, Palette.Mist, width - 100)
                .At(0, top - CardHeight - noteHeight / 2),
            LoadingWidgetView.Create(GamePictureView.Bundle, 8).At(0, 8 + Surfaces.Rail - height / 2));
    }

    static DisplayObject CreateCard(MoreGamesView view, string zone)
    {
        const float top = CardHeight / 2 - Measures.Gap, left = -GamePicture.Width / 2;
        // Middle of the strip between picture and button. The title lies 18 above it and the
        // counter 14 below.
        const float line = top - GamePicture.Height - LineHeight / 2;
        var number = new Label { Style = Typography.Number, Color = Palette.Ivory };
        var text = Texts.Line(() => "", Typography.Small, Palette.Mist);
        // The view asks for the number of players in this card's zone and gets a callback to show
        // it. The stack lines up dot, number and text from the left, so the text moves along when
        // the number grows wider.
        var counter = new DisplayObject("Counter")
        {
            Components =
            {
                new Stack { IsHorizontal = true, Gap = 8, Pivot = Pivots.Left },
                new LiveCounterView(
                    (services, show) => services.Get<OnlinePlayerProvider>().RequestCountInGame(zone, show),
                    count => Trans.HomeButtons.PLAYERS_ONLINE(count))
                {
                    Number = number,
                    Text = text.Get<LocalizedText>()!,
                },
            },
            Children =
            {
                Icons.Create(Icons.Dot, 18, Palette.Green), new("Number") { Components = { number } }, text,
            },
        };
        // The last offset puts the button's lower edge one gap above the card's: half the card
        // down from the centre, then up by the gap and half the button.
        return Surfaces.Card(CardWidth, CardHeight).Named(zone).With(
            GamePictureView.Create(zone).At(0, top - GamePicture.Height / 2),
            Texts.Line(() => Trans.GameTitle(zone), Typography.Heading, Palette.Ivory, GamePicture.Width, TextAlign.Left)
                .At(left, line + 18),
            counter.At(left, line - 14),
            Buttons.Primary(() => Trans.Buttons.PLAY, () => view.GoTo(zone), GamePicture.Width)
                .At(0, Measures.Gap + (Measures.ButtonHeight - CardHeight) / 2));
    }
}
