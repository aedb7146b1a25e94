/*
 * Builds the scene where the player picks a venue, as one scrolled row of cards with a title and
 * two buttons below. Build makes a card for each standard venue through BuildCard, puts the cards
 * in a horizontal ScrollView, and hands the scroll, the card views, the buttons and the reason
 * text to a VenuesContainerView, which controls them from then on. BuildCard joins the picture,
 * the lock sign and three facts, and gives the changing parts to a VenueSelectorView. Clicks reach
 * the container view through callbacks that are created before the view itself.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scene "CustomVenue", where the player chooses a venue and its stake. Each card shows the venue's room.</summary>
static class CustomVenueLayout
{
    const float Width = 480, Height = 476, PictureWidth = 456, PictureHeight = 274;

    /// <summary>The space for the cards' shadows above and below.</summary>
    const float ShadowRoom = 60;

    /// <summary>Wider than any screen, so that the cards come from beyond its edges.</summary>
    const float Window = 2600;

    public static DisplayObject Build()
    {
        // The callbacks of the cards and buttons capture this variable, not its value, so they may
        // be built first. It must be assigned before any of them runs.
        VenuesContainerView view = null!;
        var home = new HomeButtonView();
        var cards = new List<VenueSelectorView>();
        // Half a window of space comes before the first card, so it stands in the middle at scroll
        // offset 0. Card X within the row then equals the offset that centres the card, which
        // VenuesContainerView.OnMoved relies on.
        var row = new DisplayObject("Cards") { X = Window / 2, Y = -Height / 2 - ShadowRoom };
        foreach (var venue in VenueConfiguration.Standard)
        {
            var card = BuildCard(venue, chosen => view.GoTo(chosen));
            // The count before the card is added is its index, so the third card stands at 2 * 600
            // = 1200. Adding to the list first would shift the whole row by one step.
            row.Add(card.At(cards.Count * VenuesContainerView.Step, 0));
            cards.Add(card.Get<VenueSelectorView>()!);
        }
        // As much room behind the last card as before the first.
        var end = new DisplayObject("End") { Components = { new Frame(0, 1) } }
            .At(Window + (cards.Count - 1) * VenuesContainerView.Step, 0);
        // The end marker gives the content its length. With four cards it stands at 2600 + 3 * 600
        // = 4400, which leaves 1800 to scroll, just the position of the last card.
        var content = new DisplayObject("Content").With(row, end);
        var scroll = new ScrollView(Window, Height + 2 * ShadowRoom, content, isHorizontal: true);

        // With a width of 300 and centres at 160 and -160, the two buttons leave a gap of 20.
        // VenuesContainerView.Init moves this one to the middle when the other is hidden.
        var playNow = Buttons.Primary(() => Trans.Buttons.PLAY_NOW, () => view.PlayNow(), 300, Icons.Play).At(160, 0);
        var custom = Buttons.Secondary(() => Trans.Buttons.CUSTOM_MATCH, () => view.CustomMatch(), 300).At(-160, 0);
        var buttons = new DisplayObject("Buttons") { Y = -280 }.With(custom, playNow);
        // It takes the same place as the buttons, since VenuesContainerView.Select shows either
        // one or the other. The text stays empty until a card is selected.
        var reason = Texts.Create(() => "", Typography.Heading, Palette.Ivory, 900).At(0, -280).Named("Reason");

        view = new VenuesContainerView(scroll, cards, (buttons, playNow, custom), reason.Get<LocalizedText>()!, home);
        return new DisplayObject(LobbyScenes.CustomVenue)
        {
            Children =
            {
                new DisplayObject("Venues") { Y = 18, Components = { scroll }, Children = { content } },
                Texts.Title(() => Trans.Labels.SELECT_VENUE).At(0, 322),
                buttons,
                reason,
                SceneCorners.Purse(),
                SceneCorners.Home(home),
            },
        }.With(view);
    }

    static DisplayObject BuildCard(Venue venue, Action<VenueSelectorView> clicked)
    {
        VenueSelectorView view = null!;
        var bet = BuildFact(() => Trans.CustomVenue.stake, MyUtils.NumberToPoints(venue.Bet), Icons.Coin, out var stake);
        // Prize and points are worked out for the winner of a match between two single players
        // without a draw, so the card promises the result of that case only.
        int prize = MatchEarnings.FirstPositionCoins(venue.Bet, numPlayers: 2, isCouples: false, isDraw: false);
        int points = MatchEarnings.Points(venue.Bet, numPlayers: 2, isCouples: false, isDraw: false, positionIndex: 0);
        // The picture's centre is (476 - 274) / 2 - 12 = 89, so it spans -48 to 226 and keeps 12
        // from the card's edge at 238. The bed below spans -226 to -56, with the name and the
        // facts on it.
        const float pictureY = (Height - PictureHeight) / 2 - 12, factsY = -136;
        var lockedSign = new DisplayObject("Lock")
        {
            Y = pictureY,
            Components = { new Frame(PictureWidth, PictureHeight, Measures.Round) { Color = Palette.Night.WithAlpha(0xB0) } },
            Children =
            {
                Icons.Create(Icons.Lock, 84, Palette.Mist).At(0, 26),
                Texts.Line(() => Condition(venue), Typography.Title, Palette.Ivory, PictureWidth - 40).At(0, -56),
            },
        };
        var online = Texts.Line(() => "", Typography.Caption, Palette.Ivory, PictureWidth / 2);
        // The view needs the sign, the stake label and the online text, so these come first. It is
        // then added to the card's components, where Build finds it again.
        view = new VenueSelectorView(venue, lockedSign, stake, online.Get<LocalizedText>()!);
        var picture = new Sprite(VenueAtlas.Name, VenueAtlas.RoomOf(venue.Name))
        {
            Width = PictureWidth,
            Height = PictureHeight,
        };
        var card = new DisplayObject(venue.Name)
        {
            Components =
            {
                Surfaces.Wood(Width, Height),
                new TouchArea { Clicked = () => clicked(view) },
                new SoundButtonView(),
                view,
            },
            Children =
            {
                new("Room")
                { Y = pictureY, Components = { picture } },
                lockedSign,
                Surfaces.Bed(PictureWidth, Height - PictureHeight - 32, Measures.Round).At(0, -141),
                Texts.Line(() => Trans.Get($"Venues/{venue.Name}"), Typography.Title, Palette.Ivory, PictureWidth - 40)
                    .At(0, -83),
                bet.At(-146, factsY),
                BuildFact(() => Trans.CustomVenue.prize, MyUtils.NumberToPoints(prize), Icons.Coin, out _).At(0, factsY),
                BuildFact(() => Trans.Labels.POINTS, $"+{MyUtils.NumberToPoints(points)}", Icons.Star, out _).At(146, factsY),
                new DisplayObject("Online").With(new Stack { IsHorizontal = true, Gap = 6 })
                    .With(Icons.Create(Icons.Dot, 16, Palette.Green), online).At(0, -198),
            },
        };
        if (venue.IsVip) card.Add(Marks.Chip(() => "VIP", Palette.Brass, 80, Icons.Crown).At(180, 186).Named("Vip Band"));
        return card;
    }

    static DisplayObject BuildFact(Func<string> title, string amount, string icon, out Label label)
    {
        const float width = 140, iconSize = 26;
        // The label is handed out so that the caller can change it later: the stake turns to a
        // warning colour when the player lacks the coins. Long amounts shrink to 140 - 26 - 8 =
        // 106, which keeps room for the icon.
        label = new Label(amount, 0)
        {
            Style = Typography.Number,
            Color = Palette.BrassLight,
            MaxWidth = width - iconSize - 8,
            ShrinkToFit = true,
        };
        return new DisplayObject("Fact").With(
            Texts.Line(title, Typography.Caption, Palette.Mist, width).At(0, 15),
            new DisplayObject("Amount") { X = iconSize / 2, Y = -12, Components = { label } }.With(
                Icons.Create(icon, iconSize, icon == Icons.Star ? Palette.BrassLight : null).With(new BesideText(label))));
    }

    /// <summary>
    /// A minimum level of 5 gives the text with "5" in it, while 0 or less gives the one for
    /// everybody. VIP status plays no part here.
    /// </summary>
    public static string Condition(Venue venue) => venue.MinimumLevel > 0
        ? Trans.Vars(Trans.CustomVenue.from_level, ("level", $"{venue.MinimumLevel}"))
        : Trans.CustomVenue.for_everybody;
}
