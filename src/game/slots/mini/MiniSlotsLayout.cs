/*
 * Assembles the whole panel of the mini slots and connects its parts to one MiniSlots view. Build
 * first creates the separate pieces, whose handlers refer to the view through a captured variable,
 * then creates the view from the components found on those pieces, and finally stacks everything
 * from back to front. The other methods each build one piece, and several return the label or
 * component that has to change later through an out parameter. Nothing here runs the game; the
 * handlers pass clicks, drags and bonus results on to MiniSlots.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Builds a cabinet of walnut and brass: the sign, the jackpot, the reels between two bonus bars, the controls, and a lever.
/// </summary>
static class MiniSlotsLayout
{
    /// <summary>
    /// Reels 130 wide at steps of 135 leave gaps of 5. Three of them span 2 * 135 + 130 = 400,
    /// which fits the window of 406 with 3 to spare at each side.
    /// </summary>
    const float ReelsY = 10, ReelWidth = 130, ReelStep = 135, DeskY = -205, TrayY = -295, GlassX = 265;

    /// <summary>Left of the middle, to make room for the lever.</summary>
    const float CabinetX = -24;

    static readonly SKSize Window = new(406, 286);
    static readonly TextStyle LetterStyle = new(66, TextWeight.Bold);

    public static DisplayObject Build()
    {
        // Handlers below capture the variable, so they find the view once it is assigned. None of
        // them may run before that.
        MiniSlots view = null!;
        var letters = BuildTitle();
        var jackpot = BuildJackpot(out var jackpotAmount);
        ColumnMiniSlots[] columns = [.. Enumerable.Range(0, ResultLine.Columns).Select(BuildColumn)];
        // The clip cuts off symbols that move beyond the window. A column sits on the inner
        // "Symbols" object, so its parent is the whole reel including the band. The glass follows
        // the reels to lie over them.
        var reels = new DisplayObject("Reels") { Y = ReelsY }.With(new Panel { Clip = BoxOf(Window) })
            .With([.. columns.Select(column => column.Object.Parent!)]).With(Picture("reel-glass"))
            .With(new MiniSlotsReels(columns));
        DisplayObject bonusBar = MiniSlotsBonusLayout.BuildBar(ResultLine.Bonus, new(0xFF4B8DFB), "×").At(-GlassX, ReelsY),
            redBonusBar = MiniSlotsBonusLayout.BuildBar(ResultLine.RedBonus, new(0xFFEE3A52)).At(GlassX, ReelsY);
        var lever = BuildLever(() => view.Spin()).At(366, -20);
        var bet = BuildBetButton(() => view.ChangeBet(), out var betAmount).At(-214, DeskY);
        var spin = Buttons.Create(ButtonLook.Primary, () => Trans.MiniSlots.spin, () => view.Spin(), 220, 76).At(0, DeskY);
        var auto = Buttons.Create(
            ButtonLook.Secondary, () => Trans.MiniSlots.auto_spin, () => view.AutoSpin(), 166, 64, Icons.Replay)
            .With(new ProtectDoubleClickView()).At(214, DeskY);
        // Built before the prize, because the prize layout takes it as an argument.
        var purse = PlayerCoinsView.Create(200).At(-180, TrayY);
        var freeSpins = BuildFreeSpins(out var freeSpinsText).At(0, -133);
        var prize = MiniSlotsPrizeLayout.Build(purse).At(0, ReelsY);
        // The wheel reports null when the server didn't answer, which OnWheelStopped treats
        // differently from a prize of 0.
        var roulette = MiniSlotsBonusLayout.BuildRoulette(won => view.OnWheelStopped(won));
        var cards = BonusCardContainerLayout.Build(() => Trans.MiniSlots.choose_a_card, 5, 6, 5);
        cards.Add(new MiniSlotsCards(cards.Get<BonusCardContainerView>()!, isAnswered => view.OnCardsGone(isAnswered)));
        var sign = FreeSpinSign.Create().At(0, ReelsY);
        var table = PrizeTableLayout.Build(() => view.ShowPrizeTable(false));
        var close = Buttons.Icon(Icons.Close, size: 48, look: ButtonLook.Quiet).At(376, 290);
        close.With(new BackButtonView()).With(new ProtectDoubleClickView());

        view = new MiniSlots
        {
            Reels = reels.Get<MiniSlotsReels>()!,
            Lever = lever.Get<MiniSlotsLever>()!,
            Lights = new TitleLights([.. letters.Select(letter => letter.Get<TitleLetter>()!)]),
            Console = new MiniSlotsConsole
            {
                Bet = betAmount,
                Jackpot = jackpotAmount,
                SpinButton = spin,
                AutoButton = auto,
                FreeSpins = freeSpins,
                FreeSpinsText = freeSpinsText,
                BonusBar = bonusBar.Get<MiniSlotsBonusBar>()!,
                RedBonusBar = redBonusBar.Get<MiniSlotsBonusBar>()!,
            },
            Prize = prize.Get<MiniSlotsPrize>()!,
            Roulette = roulette.Get<MiniSlotsRoulette>()!,
            Cards = cards.Get<MiniSlotsCards>()!,
            FreeSpinSign = sign.Get<FreeSpinSign>()!,
            PrizeTable = table,
        };
        // The touch area keeps clicks between the controls from reaching the "Way Back" object
        // behind the cabinet. The lever comes before the cabinet picture, which covers the inner
        // end of its axle; the sign and the prize come last to appear over the reels.
        // BuildSwitches takes the view by value, so it must be called after the view exists.
        var cabinet = new DisplayObject("Cabinet") { Components = { new TouchArea { Size = new(680, 690) } } }
            .With(lever, Picture("cabinet")).With(letters).With(
                jackpot.At(0, 202), reels, bonusBar, redBonusBar, bet, spin, auto, purse, freeSpins,
                BuildSwitches(view).At(188, TrayY), close, sign, prize);
        // The order sets what covers what: the room lies at the back, then come the cabinet, the
        // wheel, the cards and the prize table.
        return new DisplayObject("Mini Slots").With(BuildRoom(), cabinet.At(CabinetX, 0), roulette.At(CabinetX, 0), cards, table)
            .With(view.Lights).With(view.Console).With(view);
    }

    /// <summary>
    /// Centres the box on the origin: 406 by 286 becomes -203 to 203 and -143 to 143.
    /// </summary>
    static SKRect BoxOf(SKSize size) => new(-size.Width / 2, -size.Height / 2, size.Width / 2, size.Height / 2);

    /// <summary>
    /// The name serves both for the object and for the entry in the atlas, so it must exist there.
    /// </summary>
    static DisplayObject Picture(string name) => new(name) { Components = { new Sprite(MiniSlotsPictures.Atlas, name) } };

    /// <summary>Builds the background, which shows the player's current venue.</summary>
    static DisplayObject BuildRoom()
    {
        var hall = new Sprite { Atlas = VenueAtlas.Name, Color = new(0xFF5A5650) };
        // A separate object takes the clicks, because the picture is larger than the screen.
        return new DisplayObject("Room").With(
            new DisplayObject("Hall") { Components = { hall, new VenueHallView(hall) } },
            new DisplayObject("Way Back")
            {
                Components = { new ScreenFill { Color = default }, new TouchArea(), new BackButtonView() },
            });
    }

    /// <summary>
    /// Builds a letter with a lamp for each letter of the machine's name, and shrinks them if the sign is too small.
    /// </summary>
    static DisplayObject[] BuildTitle()
    {
        const float width = 450, gap = 10;
        string title = Trans.HomeButtons.MINI_SLOTS.ToUpperInvariant();
        float[] widths = [.. title.Select(letter => TextLayout.Measure($"{letter}", LetterStyle) + gap)];
        // Widths that add up to 600 give a scale of 450 / 600 = 0.75 and a start at -225. A first
        // letter with a width of 60 is then centred at -202.5, and the next one starts at -180. A
        // shorter title keeps scale 1 and is centred. An empty title divides by zero, which gives
        // infinity for floats, so the scale is 1 and no letters result.
        float scale = Math.Min(1, width / widths.Sum()), left = -scale * widths.Sum() / 2;
        var letters = new List<DisplayObject>();
        foreach (var (letter, room) in title.Zip(widths))
        {
            // A space gets no letter and no lamp, but the position still advances by its width.
            if (letter != ' ') letters.Add(BuildLetter(letter).At(left + scale * room / 2, 291));
            left += scale * room;
        }
        foreach (var letter in letters) letter.Scale = scale;
        return [.. letters];
    }

    /// <summary>
    /// Both looks exist from the start, with the lit one visible, so TitleLetter can switch between
    /// them without painting again.
    /// </summary>
    static DisplayObject BuildLetter(char letter)
    {
        var dark = new DisplayObject("Dark") { IsActive = false }.With(
            Paint(letter, new(0xFF8E4A3C), new(0xFF2A0810)));
        var lit = new DisplayObject("Lit").With(
            Picture("letter-glow"),
            new DisplayObject("Letter").With(
                Paint(letter, new(0xFFFFF1C4), new(0xFFB0541C))));
        return new DisplayObject($"{letter}").With(dark, lit).With(new TitleLetter(dark, lit));
    }

    /// <summary>
    /// Paints a letter as a picture. As text, it would be laid out again in each frame while the machine is resized.
    /// </summary>
    static Sprite Paint(char letter, SKColor color, SKColor outline)
    {
        var label = new Label { Text = $"{letter}", Style = LetterStyle, Color = color, Outline = outline };
        // The picture is larger than the label by the outline on each side, and the drawing is
        // shifted by the same amount, so that the outline isn't cut off at the edges.
        float edge = label.OutlineWidth;
        return new Sprite
        {
            Picture = new Picture(label.Width + 2 * edge, label.Height + 2 * edge, canvas =>
            {
                canvas.Translate(edge, edge);
                label.Draw(canvas, 1);
            }),
        };
    }

    /// <summary>
    /// The caption reaches from -174 to at most -64. The amount is aligned to the right at 174 and
    /// shrinks beyond 230, so it starts at -56 or later and never touches the caption.
    /// </summary>
    static DisplayObject BuildJackpot(out LabelNumberAnimated amount) => new DisplayObject("Jackpot").With(
        Texts.Line(() => Trans.MiniSlots.jackpot.ToUpperInvariant(), Typography.Caption, Palette.Brass, 110, TextAlign.Left)
            .At(-174, 0),
        new DisplayObject("Amount") { X = 174 }
            .With(new Label
            {
                Style = new TextStyle(36, TextWeight.Bold, EvenDigits: true),
                Color = Palette.BrassLight,
                Align = TextAlign.Right,
                Pivot = Pivots.Right,
                MaxWidth = 230,
                ShrinkToFit = true,
            })
            .With(amount = new LabelNumberAnimated { AllowReverse = true, AnimationMillis = 1000 }));

    /// <summary>
    /// Returns the component rather than its object; Build reaches the reel through the parent. The
    /// index counts from 0, so the reels stand at -135, 0 and 135.
    /// </summary>
    static ColumnMiniSlots BuildColumn(int index)
    {
        const float size = 84;
        Sprite[] symbols = [.. Enumerable.Range(0, 3).Select(
            _ => new Sprite { Atlas = MiniSlotsPictures.Atlas, Width = size, Height = size })];
        var column = new ColumnMiniSlots(index, symbols);
        var band = new Frame(ReelWidth, Window.Height) { Color = new(0xFFFFF8E6), BottomColor = new(0xFFF0DFBC) };
        new DisplayObject("Reel") { X = (index - 1) * ReelStep }.With(band).With(
            new DisplayObject("Symbols").With([.. symbols.Select(symbol => new DisplayObject("Symbol").With(symbol))])
                .With(column));
        return column;
    }

    static DisplayObject BuildLever(Action pulled)
    {
        // The length must equal Length in MiniSlotsLever, which scales the arm by the sine of its
        // angle and places the ball at the same height. At rest, at 62 degrees, both come to about
        // 132.
        const float length = 150, thick = 16, cabinetEdge = -46;
        // The pivot at the bottom keeps the foot of the arm on the axle while its height is
        // scaled, even when the scale turns negative below the horizontal.
        var arm = new DisplayObject("Arm").With(
            new Frame(thick, length, 6) { Color = new(0xFFE9EEF0), BottomColor = new(0xFF7B8A92), Pivot = Pivots.Bottom });
        // The touch radius of 44 exceeds the ball's own 32, which makes it easier to grab.
        var ball = new DisplayObject("Ball").With(new Sprite(MiniSlotsPictures.Atlas, "lever-ball") { Width = 64, Height = 64 })
            .With(new TouchArea { Radius = 44 });
        // The knuckle is added after the arm to cover its foot, and the ball comes last to stay in
        // front of everything.
        return new DisplayObject("Lever").With(
            new DisplayObject("Axle") { X = cabinetEdge / 2 }.With(Brass(-cabinetEdge + 10, 26, 4)),
            new DisplayObject("Plate") { X = cabinetEdge + 2 }.With(Brass(22, 92, 8)),
            arm, new DisplayObject("Knuckle").With(Brass(44, 44, 22)), ball)
            .With(new MiniSlotsLever(ball, arm, pulled));

        static Frame Brass(float width, float height, float radius) => new(width, height, radius)
        {
            Color = Palette.BrassLight,
            BottomColor = Palette.BrassDark,
            BorderColor = Palette.WalnutDark,
            BorderWidth = 2.5f,
        };
    }

    /// <summary>
    /// The amount stays empty until MiniSlotsConsole.RenderBet writes it.
    /// </summary>
    static DisplayObject BuildBetButton(Action clicked, out Label amount) => Buttons.Create(
        ButtonLook.Secondary, clicked, 166, 64,
        Texts.Line(() => Trans.Slots.bet, Typography.Caption, Palette.Mist, 140).At(0, 15),
        new DisplayObject("Bet") { Y = -10 }.With(amount = new Label { Style = Typography.Number, Color = Palette.Ivory }));

    /// <summary>
    /// The line starts empty; RenderBet sets its text and shows the sign only while free spins are
    /// left.
    /// </summary>
    static DisplayObject BuildFreeSpins(out LocalizedText text)
    {
        var line = Texts.Line(() => "", Typography.Small, Palette.Ivory, 190);
        text = line.Get<LocalizedText>()!;
        return new DisplayObject("Free Spins").With(
            new Frame(210, 36, 18) { Color = new(0xFF2E8C46), BottomColor = new(0xFF17582A), BorderColor = Palette.BrassLight })
            .With(line);
    }

    /// <summary>Builds the buttons for the prizes, the picture cards, the music and the sounds.</summary>
    static DisplayObject BuildSwitches(MiniSlots view)
    {
        const float size = 44, step = 54;
        // Music and sound get no click action here, because MiniSlotsSwitches receives both
        // buttons.
        DisplayObject info = Buttons.Icon(Icons.Info, () => view.ShowPrizeTable(true), size, ButtonLook.Quiet),
            music = Buttons.Icon(Icons.Music, null, size, ButtonLook.Quiet).With(new ProtectDoubleClickView()),
            sound = Buttons.Icon(Icons.Sound, null, size, ButtonLook.Quiet).With(new ProtectDoubleClickView()),
            cards = Buttons.Icon(Icons.Cards, null, size, ButtonLook.Quiet).With(new HomePlaceView(HomePlace.Collectibles));
        // Multiples of half a step centre the four buttons at -81, -27, 27 and 81, with gaps of 10
        // between them.
        return new DisplayObject("Switches").With(
            cards.At(-1.5f * step, 0), info.At(-0.5f * step, 0), music.At(0.5f * step, 0), sound.At(1.5f * step, 0))
            .With(new MiniSlotsSwitches(music, sound));
    }
}
