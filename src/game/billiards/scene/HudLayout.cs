using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>What is above the table: a plate for each player, and between them how the match stands.</summary>
sealed class HudLayout
{
    const float Y = 330, PlateWidth = 286, PlateHeight = 82, BoardWidth = 388;

    /// <summary>The two lines of a score board.</summary>
    const float UpperY = 14, LowerY = -24;

    static readonly SKColor Ground = new(0xE0102226), GroundBottom = new(0xE00A1719);

    readonly ScoreFlash flash;

    public HudLayout()
    {
        var points = new Label { Style = new TextStyle(110, TextWeight.Bold), Color = Palette.BrassLight, Outline = new SKColor(0xC0201408), OutlineWidth = 3 };
        flash = new ScoreFlash(points);
        Flash = new DisplayObject("Score Flash") { IsActive = false, Components = { points, flash } };
        var plateA = Plate(PlayerType.PlayerA);
        var plateB = Plate(PlayerType.PlayerB);
        Root = new DisplayObject("Hud") { Children = { Board(plateA), plateA, plateB } };
        Notification = Notice();
    }

    public DisplayObject Root { get; }
    public DisplayObject Notification { get; }

    /// <summary>Over the table.</summary>
    public DisplayObject Flash { get; }

    public List<AvatarView> Avatars { get; } = [];
    public CaramboleDisplayView Carambole { get; private set; } = null!;
    public FrenchDisplayView French { get; private set; } = null!;

    DisplayObject Plate(PlayerType side)
    {
        // The second plate mirrors the first.
        float hand = side == PlayerType.PlayerA ? -1 : 1;
        var align = side == PlayerType.PlayerA ? TextAlign.Left : TextAlign.Right;
        var pivot = side == PlayerType.PlayerA ? Pivots.Left : Pivots.Right;
        const float face = 62;
        float faceX = hand * (PlateWidth / 2 - 44), textX = hand * (PlateWidth / 2 - 88);
        float textWidth = PlateWidth - 104;

        var plate = new Frame(PlateWidth, PlateHeight, Measures.Round)
        {
            Color = Ground,
            BottomColor = GroundBottom,
            BorderColor = Palette.Edge,
            ShadowColor = Palette.Shadow,
        };
        var name = new Label { Style = Typography.Heading, Color = Palette.Ivory, MaxWidth = textWidth, ShrinkToFit = true, Align = align, Pivot = pivot };
        var level = new Label { Style = Typography.Small, Color = Palette.Mist, Align = align, Pivot = pivot };
        var ring = new TimerRing { Width = face + 12, Height = face + 12 };
        var picture = Marks.Face("", face);
        var vip = Icons.Create(Icons.Crown, 22, Palette.BrassLight).At(faceX + hand * -22, 24);
        vip.IsActive = false;
        var bubble = SpeechBubble.Create(0, -PlateHeight / 2 - 32);
        var avatar = new AvatarView(side)
        {
            UsernameLabel = name,
            LevelLabel = level,
            Letter = picture.Find("Letter")!.Get<Label>()!,
            Vip = vip,
            Timer = ring,
            Plate = plate,
            Bubble = bubble.Get<SpeechBubble>()!,
        };
        Avatars.Add(avatar);
        return new DisplayObject($"Plate {side}")
        {
            X = hand * (TableMeasures.HalfOuterWidth - PlateWidth / 2),
            Y = Y,
            Components = { plate, avatar },
            Children =
            {
                picture.At(faceX, 0),
                new("Timer") { X = faceX, Components = { ring } },
                new("Name") { X = textX, Y = AvatarView.NameY, Components = { name } },
                new("Level") { X = textX, Y = -17, Components = { level } },
                vip,
                bubble,
            },
        };
    }

    DisplayObject Board(DisplayObject plateA)
    {
        var bubbleA = plateA.Get<AvatarView>()!.Bubble;
        var stake = new Label { Style = Typography.Small, Color = Palette.BrassLight };
        return new DisplayObject("Board")
        {
            Y = Y,
            Components =
            {
                new Frame(BoardWidth, PlateHeight, Measures.Round)
                {
                    Color = Ground,
                    BottomColor = GroundBottom,
                    BorderColor = Palette.Edge,
                    ShadowColor = Palette.Shadow,
                },
            },
            Children =
            {
                CaramboleBoards(),
                EightBalls(bubbleA),
                NineBalls(),
                new("Stake") { Y = -PlateHeight / 2 - 4, Components = { stake, new GameMatchInfoView(stake) } },
            },
        };
    }

    DisplayObject CaramboleBoards()
    {
        var (beads, points) = (Beads(), Points());
        (Carambole, French) = (beads.Get<CaramboleDisplayView>()!, points.Get<FrenchDisplayView>()!);
        return new DisplayObject("Score")
        {
            Components = { new CarambolePoolDisplayView(Carambole, French) },
            Children = { beads, points },
        };
    }

    DisplayObject Beads()
    {
        const float wireX = 100, bead = 14;
        Side a = new(-1), b = new(1);
        var beadsA = Row(-wireX);
        var beadsB = Row(wireX);
        var view = new CaramboleDisplayView
        {
            Flash = flash,
            BallPlayerA = a.Ball,
            BallPlayerB = b.Ball,
            SetPlayerALabel = a.Turns,
            SetPlayerBLabel = b.Turns,
            ScoreA = a.Score,
            ScoreB = b.Score,
            CarambolesA = [.. beadsA.Children.Skip(1)],
            CarambolesB = [.. beadsB.Children.Skip(1)],
        };
        return new DisplayObject("Carambole") { Components = { view }, Children = { a.Build(), b.Build(), Colon(), beadsA, beadsB } };

        static DisplayObject Row(float x)
        {
            const int count = TurnAnalizerCarambole.CARAMBOLES_TO_WIN;
            float width = (count - 1) * bead + CaramboleDisplayView.BEAD_WAY;
            var row = new DisplayObject("Beads")
            {
                X = x,
                Y = LowerY,
                Children = { new("Wire") { Components = { new Frame(width + 2 * bead, 2.5f, 1) { Color = Palette.BrassDark } } } },
            };
            for (int i = 0; i < count; i++)
                row.Add(new DisplayObject("Bead")
                {
                    X = i * bead - width / 2,
                    Components = { new Frame(bead - 1, bead + 3, 6) { Color = Palette.Faint, BottomColor = new SKColor(0xFF3A4C4B), BorderColor = new SKColor(0x50000000) } },
                });
            return row;
        }
    }

    DisplayObject Points()
    {
        Side a = new(-1), b = new(1);
        var (turnsA, turnsB) = (Turns(-100), Turns(100));
        var view = new FrenchDisplayView
        {
            Flash = flash,
            TurnsA = [.. turnsA.Children],
            TurnsB = [.. turnsB.Children],
            BallPlayerA = a.Ball,
            BallPlayerB = b.Ball,
            SetPlayerALabel = a.Turns,
            SetPlayerBLabel = b.Turns,
            PointsPlayerALabel = a.Score,
            PointsPlayerBLabel = b.Score,
        };
        return new DisplayObject("French") { Components = { view }, Children = { a.Build(), b.Build(), Colon(), turnsA, turnsB } };

        static DisplayObject Turns(float x)
        {
            const int count = TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH;
            const float gap = 15;
            var row = new DisplayObject("Turns") { X = x, Y = LowerY };
            for (int i = 0; i < count; i++)
                row.Add(new DisplayObject("Turn") { X = (i - (count - 1) / 2f) * gap, Components = { new Frame(9, 9, 4.5f) { Color = Palette.BrassLight } } });
            return row;
        }
    }

    static DisplayObject Colon() => new("Colon") { Y = UpperY, Components = { new Label(":", 34, TextWeight.Bold) { Color = Palette.Faint } } };

    /// <summary>One player's half of a score board: cue ball, turns and score.</summary>
    sealed class Side(float hand)
    {
        public Sprite Ball { get; } = new(TablePictures.Atlas, TablePictures.PLAYER_BALL_1) { Width = 28, Height = 28 };
        public Label Turns { get; } = new("0", 0) { Style = Typography.Small, Color = Palette.Mist };
        public Label Score { get; } = new("0", 0) { Style = new TextStyle(40, TextWeight.Bold, EvenDigits: true), Color = Palette.Ivory };

        public DisplayObject Build() => new("Side")
        {
            Y = UpperY,
            Children =
            {
                new("Ball") { X = hand * 166, Components = { Ball } },
                Icons.Create(Icons.Replay, 16, Palette.Faint).At(hand * 128, 0),
                new("Turns") { X = hand * 108, Components = { Turns } },
                new("Score") { X = hand * 46, Components = { Score } },
            },
        };
    }

    static DisplayObject EightBalls(SpeechBubble bubbleA)
    {
        const float size = 23, gap = 24;
        return new DisplayObject("8-Ball")
        {
            Children =
            {
                Row(PlayerType.PlayerA, -1).With(MatchLayout.Picture("Black", TablePictures.Ball(PoolBall.BLACK_NUMBER), size + 5)),
                Row(PlayerType.PlayerB, 1),
            },
        };

        DisplayObject Row(PlayerType side, float hand)
        {
            var row = new DisplayObject($"Balls {side}");
            var places = new List<Sprite>();
            for (int i = 0; i < PoolTableConfig.TYPE_BALLS_TO_WIN; i++)
            {
                var place = new Sprite(TablePictures.Atlas, TablePictures.Ball(0)) { Width = size, Height = size };
                places.Add(place);
                row.Add(new DisplayObject("Place") { X = hand * (20 + gap * (PoolTableConfig.TYPE_BALLS_TO_WIN - i - 0.5f)), Components = { place } });
            }
            return row.With(new BallPreviewView(side, places, bubbleA));
        }
    }

    static DisplayObject NineBalls()
    {
        const float size = 34, gap = 40;
        var row = new DisplayObject("9-Ball");
        var places = new List<Sprite>();
        for (int i = 0; i < 9; i++)
        {
            var place = new Sprite(TablePictures.Atlas, TablePictures.Ball(0)) { Width = size, Height = size };
            places.Add(place);
            row.Add(new DisplayObject("Place") { X = (i - 4) * gap, Components = { place } });
        }
        return row.With(new BallPreview9BallView(places));
    }

    static DisplayObject Notice()
    {
        var label = new Label { Style = Typography.Title, Color = Palette.Ivory, MaxWidth = 640, ShrinkToFit = true };
        return new DisplayObject("Notification")
        {
            Y = 460,
            Alpha = 0,
            Components =
            {
                new Frame(720, 88, Measures.RoundLarge) { Color = Palette.WalnutLight, BottomColor = Palette.WalnutDark, BorderColor = Palette.Brass, BorderWidth = 2, ShadowColor = Palette.Shadow, ShadowSize = 24 },
                new NotificationView(label),
            },
            Children = { new("Message") { Components = { label } } },
        };
    }
}
