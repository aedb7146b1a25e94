/*
 * Builds the object tree of the lobby's start screen and connects it to the views that keep it up
 * to date. Build creates one HomeView, and the helper methods register most buttons with its
 * Offer, so that the view can hide them and set their badges whenever the HomeMenu changes. Clicks
 * go back through the view to the menu. The player's card is filled by a TopBarView and the
 * counters by a LiveCounterView each, so the texts set here are only what shows before the first
 * data. Positions are relative to the parent's centre, and Anchor ties the outer groups to a side
 * of the screen.
 */
using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The layout of the lobby: the player's table under its lamp, with the bright Play button. The player's card is at the top left.
/// All other buttons are less conspicuous, on both sides.
/// </summary>
static class HomeLayout
{
    const float TileWidth = 216, TileHeight = 52;

    /// <summary>The place of toasts, between the player's card and the columns of buttons.</summary>
    const float ToastTop = 202;

    static readonly ButtonLook Plate = new(
        new(0xFF5E4220), new(0xFF33220F), SKColors.Transparent, Palette.BrassLight, Palette.Brass);

    /// <summary>
    /// The first byte of each colour is its opacity. B0 is 176 of 255, so the room shines through
    /// these buttons, while the plate above is opaque with FF.
    /// </summary>
    static readonly ButtonLook Tile = new(new(0xB0102A2E), new(0xB00A1C20), SKColors.Transparent, Palette.Ivory, Palette.Edge);

    public static DisplayObject Build(string zone)
    {
        // Has to exist before the buttons, because they take its methods as click handlers and are
        // added to its list while they are built.
        var view = new HomeView();
        // The order matters: columns[0] is the left one and columns[1] the right one. Both go
        // through SetAlike together, so that their captions are treated as one group.
        var columns = Texts.SetAlike(
            Column(view, HomePlace.Left, isRight: false), Column(view, HomePlace.Right, isRight: true));
        return new DisplayObject("Home")
        {
            Components =
            {
                new ContextView(home => home.AtStart<OnHomeStartCommand>()),
                new ToastPlace(ToastTop),
            },
            Children =
            {
                RoomLayout.Build(zone),
                new DisplayObject("Main").With(view).With(
                    PlayerCard(view),
                    columns[0],
                    columns[1],
                    CornerButton(view, HomePlace.Settings, 24 + Measures.IconButton / 2),
                    CornerButton(view, HomePlace.Rules, 24 + Measures.IconButton * 3 / 2 + 10),
                    PlayButton(view).At(0, -215),
                    OfflineButton(view, zone).At(0, -354),
                    Counter(view, HomePlace.PlayersOnline, Palette.Green, isRight: false,
                        (services, show) => services.Get<OnlinePlayerProvider>().RequestCountOnlinePlayers(show),
                        count => Trans.HomeButtons.PLAYERS_ONLINE(count)),
                    Counter(view, HomePlace.LiveMatches, Palette.BrassLight, isRight: true,
                        (services, show) => services.Get<MatchListProvider>().RequestCountRunningMatches(show),
                        count => Trans.HomeButtons.CURRENT_MATCHES(count))),
            },
        };
    }

    /// <summary>
    /// The distance runs from the screen's edge to the button's centre. Settings is outermost, at
    /// 24 plus half a button. Rules adds a whole button and a gap of 10 to that, which gives 24 +
    /// 3/2 buttons + 10. Another button would need 24 + 5/2 buttons + 20.
    /// </summary>
    static DisplayObject CornerButton(HomeView view, HomePlace place, float distance)
    {
        var button = Buttons.Icon(place.Icon, () => view.Open(place), look: Tile);
        return Anchor(view.Offer(place, button, 20, 20), distance, isRight: true).At(0, 336);
    }

    /// <summary>
    /// This button isn't registered with Offer, so it stays visible whatever the menu contains.
    /// Until a subsystem has added HomePlace.Play, a click has no effect.
    /// </summary>
    static DisplayObject PlayButton(HomeView view)
    {
        const float width = 330, height = 88, icon = 36;
        var style = Typography.Title with { Size = 42 };
        // The caption is moved right by half the icon's width, 18, to make up for the icon in
        // front of it. BesideText gets the caption's label, because the icon's position depends on
        // how long the translated text is.
        var caption = Texts.Line(() => Trans.HomeButtons.PLAY, style, Palette.Ink, width - 130).At(icon / 2, 0);
        caption.Add(Icons.Create(Icons.Play, icon, Palette.Ink).With(new BesideText(caption.Get<Label>()!)));
        return Buttons.Create(ButtonLook.Primary, view.Play, width, height, caption).Named("Play");
    }

    /// <summary>The button for an offline match: a brass plate on the front of the table.</summary>
    static DisplayObject OfflineButton(HomeView view, string zone)
    {
        // The caption may be 260 - 64 = 196 wide, so it reaches 98 to each side. The screws are at
        // 116 with a radius of 4, which leaves 14 between text and screw. Keep these numbers in
        // step when the width changes.
        const float width = 260, height = 42;
        return Buttons.Create(Plate, view.PlayOffline, width, height,
            Texts.Line(() => OfflineMatchStarter.NameIn(zone), Typography.Body, Plate.Text, width - 64).Named("Caption"),
            Screw().At(14 - width / 2, 0), Screw().At(width / 2 - 14, 0));

        static DisplayObject Screw() => new("Screw")
        {
            Components = { new Frame(8, 8, 4) { Color = Palette.BrassLight, BottomColor = Palette.BrassDark } },
        };
    }

    static DisplayObject PlayerCard(HomeView view)
    {
        // The card's origin is the centre of the portrait, so the texts start at 92 / 2 + 16 = 62,
        // which is 16 beside its edge.
        const float face = 92, textX = face / 2 + 16;
        var portrait = Portraits.Face(face);
        portrait.With(new TouchArea { Clicked = () => view.Open(HomePlace.Profile) }).With(new Button());
        var nameStyle = Typography.Title with { Size = 28 };
        // GUEST is shown only until TopBarView renders a player, because its Render returns early
        // while the session has none.
        var name = Texts.Line(() => Trans.HomeButtons.GUEST, nameStyle, Palette.Ivory, 210, TextAlign.Left).At(textX, 31);
        var level = Texts.Line(() => Trans.Labels.LEVEL, Typography.Small, Palette.Mist, 90, TextAlign.Left).At(textX, 2);
        var bar = ProgressBar.Create(110, 12).At(textX + 152, 2);
        var coins = Marks.Coins("", 150, out var coinsLabel).At(textX + 75, -36);
        // The animated number sits on the same object as the coins' label. TopBarView writes to it
        // step by step when the amount changes.
        var amount = coinsLabel.Object.Add(new LabelNumberAnimated());
        // Deliberately not registered with Offer: TopBarView decides whether this button is
        // visible, from the player's VIP status and the menu. HomeView's Refresh would overwrite
        // that with the menu's answer alone.
        var vip = Corner(Icons.Crown, () => view.Open(HomePlace.Vip), out var vipIcon).At(-face * 0.38f, face * 0.38f);
        var avatar = view.Offer(HomePlace.Avatar,
            Corner(Icons.Edit, () => view.Open(HomePlace.Avatar), out _).At(face * 0.38f, -face * 0.38f), 14, 10);
        var gifts = Layout.Row(Measures.Near, Gift(HomePlace.Bonus), Gift(HomePlace.FreeCoins)).At(textX + 206, -36);
        const float accountWidth = 244;
        // The centre is at (244 - 92) / 2 - 4 = 72, so the button begins at 72 - 122 = -50, which
        // is 4 to the left of the portrait's edge at -46. Its caption is replaced by TopBarView,
        // which depends on whether the account still lacks something.
        var account = view.Offer(HomePlace.Account, Buttons.Create(
            Tile, HomePlace.Account.Text, () => view.Open(HomePlace.Account), accountWidth, 42, HomePlace.Account.Icon)
            .At((accountWidth - face) / 2 - 4, -92), accountWidth / 2 - 6, 14);
        var card = new DisplayObject("Player")
        {
            Components =
            {
                new TopBarView
                {
                    // The views share these objects: this class creates and places them, and
                    // TopBarView changes only their content, colour or visibility.
                    Vip = vip,
                    VipIcon = vipIcon,
                    Avatar = portrait.Get<AvatarDisplayView>()!,
                    UsernameText = name.Get<LocalizedText>()!,
                    LevelText = level.Get<LocalizedText>()!,
                    LevelBar = bar.Get<ProgressBar>()!,
                    Coins = amount,
                    Account = account,
                },
            },
            Children = { portrait, vip, avatar, name, level, bar, coins, gifts, account },
        };
        return Anchor(card, 28 + face / 2, isRight: false).At(0, 318);

        DisplayObject Gift(HomePlace place) =>
            view.Offer(place, Buttons.Icon(place.Icon, () => view.Open(place), 44, Tile), 18, 16);
    }

    /// <summary>A small round button at the edge of the portrait.</summary>
    static DisplayObject Corner(string icon, Action clicked, out Sprite picture)
    {
        // The frame's radius is half its size, which makes it a circle. The sprite is handed out
        // so that the caller can recolour the icon later, as TopBarView does with the crown.
        const float size = 32;
        var drawn = Icons.Create(icon, 18, Palette.BrassLight);
        picture = drawn.Get<Sprite>()!;
        return new DisplayObject(icon)
        {
            Components =
            {
                new Frame(size, size, size / 2) { Color = Palette.Deep, BorderColor = Palette.Brass },
                new TouchArea { Clicked = clicked },
                new Button(),
                new SoundButtonView(),
            },
            Children = { drawn },
        };
    }

    static DisplayObject Column(HomeView view, IEnumerable<HomePlace> places, bool isRight)
    {
        // Places are stacked in the order of the list. Those that the player can't use are created
        // too, and hidden by HomeView until the menu offers them.
        var column = new DisplayObject("Column") { Components = { new Stack { Gap = 10, Pivot = new(0.5f, 0) } } };
        foreach (var place in places)
        {
            // With a width of 216, left is -108. The icon is centred at -80, and the text starts
            // at -58 and may be 154 wide, so it ends at 96, which is 12 before the tile's edge.
            const float left = -TileWidth / 2;
            var button = Buttons.Create(Tile, () => view.Open(place), TileWidth, TileHeight,
                Icons.Create(place.Icon, 26, Palette.BrassLight).At(left + 28, 0),
                Texts.Line(place.Text, Typography.Body, Palette.Ivory, TileWidth - 62, TextAlign.Left).At(left + 50, 0))
                .With(new ProtectDoubleClickView());
            column.Add(view.Offer(place, button, TileWidth / 2 - 6, TileHeight / 2 - 6));
        }
        return Anchor(column, 24 + TileWidth / 2, isRight).At(0, 150);
    }

    /// <summary>
    /// The request receives the injector as an argument, because the provider is looked up only
    /// when LiveCounterView runs it, not while the layout is built.
    /// </summary>
    static DisplayObject Counter(
        HomeView view, HomePlace place, SKColor color, bool isRight, Action<Injector, Action<int>> request,
        Func<int, string> describe)
    {
        // Number and text start empty. LiveCounterView keeps the whole counter transparent until
        // the first answer arrives, then fades it in.
        var number = new Label { Style = Typography.Number, Color = Palette.Ivory };
        var text = Texts.Line(() => "", Typography.Small, Palette.Mist);
        var counter = new LiveCounterView(request, describe) { Number = number, Text = text.Get<LocalizedText>()! };
        return Anchor(new DisplayObject("Counter")
        {
            Components =
            {
                new Stack { IsHorizontal = true, Gap = 8, Pivot = isRight ? Pivots.Right : Pivots.Left },
                new TouchArea
                {
                    Clicked = () =>
                    {
                        // Asks for a fresh number at once and starts again with the short interval
                        // of 3 seconds. This happens even if the menu doesn't have the place and
                        // Open does nothing.
                        counter.ResetTimer();
                        view.Open(place);
                    },
                },
                counter,
            },
            Children = { Icons.Create(Icons.Dot, 18, color), new("Number") { Components = { number } }, text },
        }, 24, isRight).At(0, -352);
    }

    /// <summary>Places an object at the edge of the screen. On a wide screen, it is nearer to the table.</summary>
    static DisplayObject Anchor(DisplayObject subject, float distance, bool isRight) => subject.With(
        new MyAnchors { LeftAnchor = isRight ? null : distance, RightAnchor = distance, AdjustPanoramic = 0.4f });
}
