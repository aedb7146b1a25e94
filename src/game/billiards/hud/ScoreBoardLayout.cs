/*
 * Builds the boards for carambole, French billiards, 8-ball and 9-ball, all around the same
 * centre, with the stake on the lower edge. The layout doesn't choose between them: the views
 * attached here switch themselves on or off in their Init methods. Positions are meant for the
 * width of 388, and Fill adapts them to the real space afterwards. Carambole and French are
 * exposed because their scores change only when FixedUpdateMe is called. Both use the one
 * ScoreFlash that the constructor receives.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The score board between the players' plates. It contains a board for each game kind, and shows one of them.</summary>
sealed class ScoreBoardLayout
{
    /// <summary>
    /// The width for which all positions below are chosen, and the divisor for the scales in Fill.
    /// </summary>
    const float Width = 388, MostTextScale = 1.05f;

    /// <summary>The heights of a board's two lines, and the middle of a player's half.</summary>
    const float UpperY = 14, LowerY = -24, HalfX = 100;

    readonly ScoreFlash flash;
    readonly Frame ground = PlateLayout.Ground(Width);
    readonly DisplayObject score, eightBalls, nineBalls = NineBalls();

    /// <param name="bubble">The speech bubble of the player at this computer.</param>
    public ScoreBoardLayout(ScoreFlash flash, SpeechBubble bubble)
    {
        // Must be set before Beads and Points run, since they pass the field on to the views they
        // create.
        this.flash = flash;
        var (beads, points) = (Beads(), Points());
        (Carambole, French) = (beads.Get<CaramboleDisplayView>()!, points.Get<FrenchDisplayView>()!);
        // The stake's centre lies on the board's lower edge, at -41, which is why other texts keep
        // away from there. GameMatchInfoView is added to the stake itself, so it hides the coins
        // together with the amount.
        var stake = Marks.Coins("", 130, out var amount).Named("Stake").At(0, -PlateLayout.Height / 2);
        stake.Scale = 0.6f;
        stake.Add(new GameMatchInfoView(amount));
        score = new DisplayObject("Score")
        {
            Components = { new CarambolePoolDisplayView(Carambole, French) },
            Children = { beads, points },
        };
        eightBalls = EightBalls(bubble);
        Root = new DisplayObject("Board")
        {
            Components = { ground },
            Children =
            {
                score,
                eightBalls,
                nineBalls,
                stake,
            },
        };
    }

    public DisplayObject Root { get; }
    public CaramboleDisplayView Carambole { get; }
    public FrenchDisplayView French { get; }

    /// <summary>
    /// Fills the space between the plates. The balls grow with it, the texts only up to <see cref="MostTextScale"/>.
    /// </summary>
    public void Fill(float width)
    {
        // The ground gets a new width, not a scale, so its height and border stay equal to those
        // of the plates.
        ground.Width = width;
        eightBalls.Scale = nineBalls.Scale = width / Width;
        // At a width of 485 the balls are scaled by 1.25 but the score stops at 1.05. At 291 all
        // of them shrink to 0.75.
        score.Scale = Math.Min(MostTextScale, width / Width);
    }

    /// <summary>
    /// Each player has one bead for every carom needed to win, on a wire below the score. The turns
    /// stand in the upper line here, since the wire takes the lower one.
    /// </summary>
    DisplayObject Beads()
    {
        const int count = TurnAnalizerCarambole.CARAMBOLES_TO_WIN;
        // The distance between the outermost bead positions: all beads side by side, plus the 37
        // that a counted bead travels. Ten beads would need 9 * 14 + 37 = 163.
        const float bead = 14, width = (count - 1) * bead + CaramboleDisplayView.BeadWay;
        // The ball separates the number of turns from the score.
        const float scoreX = 36, ballX = 72, turnsX = 138, turnsWidth = 94;
        var (a, b) = Sides();
        // Replaces ScoreSide's own limit of 126, as the turns share their line with the ball and
        // the score.
        a.Turns.MaxWidth = b.Turns.MaxWidth = turnsWidth;
        return new DisplayObject("Carambole")
        {
            Components = { new CaramboleDisplayView(a, b, flash) },
            Children =
            {
                Half(a, -1, scoreX, ballX, new SKPoint(turnsX, UpperY)).With(Wire(a, -1)),
                Colon(),
                Half(b, 1, scoreX, ballX, new SKPoint(turnsX, UpperY)).With(Wire(b, 1)),
            },
        };

        // Here hand only chooses the half. The beads run from left to right on both wires, because
        // CaramboleDisplayView moves them to the right for either player.
        static DisplayObject Wire(ScoreSide side, float hand)
        {
            var wire = new DisplayObject("Wire")
            {
                X = hand * HalfX,
                Y = LowerY,
                Components = { new Frame(width + 2 * bead, 2.5f, 1) { Color = Palette.BrassDark } },
            };
            for (int i = 0; i < count; i++)
            {
                // The rightmost bead must be the last in the list, since the view counts from the
                // end and a bead would otherwise have to pass its neighbours. That last bead rests
                // at width / 2 - 37, so its move ends exactly at width / 2.
                side.Beads.Add(wire.Add(new DisplayObject("Bead")
                {
                    X = i * bead - width / 2,
                    Components =
                    {
                        new Frame(bead - 1, bead + 3, 6)
                        {
                            // The colour of a bead that isn't counted yet; the view changes it
                            // when the bead moves.
                            Color = Palette.Faint,
                            BottomColor = new SKColor(0xFF3A4C4B),
                            BorderColor = new SKColor(0x50000000),
                        },
                    },
                }));
            }
            return wire;
        }
    }

    /// <summary>
    /// Without a wire the lower line is free, so the turns stand directly under the score and the
    /// ball moves further out.
    /// </summary>
    DisplayObject Points()
    {
        // Keeps the texts clear of the stake.
        const float halfX = 108, ballX = 166;
        var (a, b) = Sides();
        return new DisplayObject("French")
        {
            Components = { new FrenchDisplayView(a, b, flash) },
            Children =
            {
                Half(a, -1, halfX, ballX, new SKPoint(halfX, LowerY)),
                Colon(),
                Half(b, 1, halfX, ballX, new SKPoint(halfX, LowerY)),
            },
        };
    }

    /// <summary>
    /// Each board gets its own pair, because a ScoreSide holds the widgets as well as the values
    /// last shown. The two turn labels of a pair share one group, which other boards don't join.
    /// </summary>
    static (ScoreSide A, ScoreSide B) Sides()
    {
        ScoreSide a = new(PlayerType.PlayerA), b = new(PlayerType.PlayerB);
        a.Turns.Group = b.Turns.Group = new LabelGroup();
        return (a, b);
    }

    static DisplayObject Colon() =>
        new("Colon") { Y = UpperY, Components = { new Label(":", 34, TextWeight.Bold) { Color = Palette.Faint } } };

    /// <summary>
    /// Places the widgets of the given side, so later calls to its Follow, ShowTurns and ShowScore
    /// change what is drawn here. Only X is mirrored by hand.
    /// </summary>
    static DisplayObject Half(ScoreSide side, float hand, float scoreX, float ballX, SKPoint turns) => new("Half")
    {
        Children =
        {
            new("Ball") { X = hand * ballX, Y = UpperY, Components = { side.Ball } },
            new("Turns") { X = hand * turns.X, Y = turns.Y, Components = { side.Turns } },
            new("Score") { X = hand * scoreX, Y = UpperY, Components = { side.Score } },
        },
    };

    /// <summary>
    /// Both halves receive the same open-table text, and each half's view sets its activity at
    /// every render, so the one that renders last decides.
    /// </summary>
    static DisplayObject EightBalls(SpeechBubble bubble)
    {
        const float size = 23, gap = 24;
        // Keeps the text clear of the stake.
        var openTable = Texts.Create(() => TransGame.Match.open_table, Typography.Caption, Palette.Mist, Width - 60).At(0, 6);
        // The text isn't part of either half, so hiding the halves doesn't hide it. Outside 8-ball
        // their views never render, and it stays inactive from here on.
        openTable.IsActive = false;
        // The black ball joins PlayerA's row, so it fades with that row while the table is open.
        // It is added after the row's sprites were collected, which keeps it out of the places
        // that the view fills.
        return new DisplayObject("8-Ball")
        {
            Children =
            {
                Half(PlayerType.PlayerA, -1).With(
                    TablePictures.Show("Black", TablePictures.Ball(PoolBall.BLACK_NUMBER), size + 5)),
                Half(PlayerType.PlayerB, 1),
                openTable,
            },
        };

        // The first ball lies beside its player's plate.
        DisplayObject Half(PlayerType side, float hand)
        {
            // Index 0 lies farthest out. With 7 places it is at 20 + 24 * 6.5 = 176 and the last
            // at 32. The view fills from index 0, so the remaining balls stay close to the plate
            // and the gaps open towards the middle.
            const int count = PoolTableConfig.TYPE_BALLS_TO_WIN;
            var places = Places(count, size, i => hand * (20 + gap * (count - i - 0.5f)));
            return places.Named($"Balls {side}").With(
                new BallPreviewView(side, [.. places.GetInTree<Sprite>()], openTable, bubble));
        }
    }

    static DisplayObject NineBalls()
    {
        const float size = 34, gap = 40;
        // Subtracting 4 centres nine places, from -160 to 160. With a size of 34 the row is 354
        // wide and fits the board's 388.
        var places = Places(PoolBall.NINE_NUMBER, size, i => (i - 4) * gap);
        return places.Named("9-Ball").With(new BallPreview9BallView([.. places.GetInTree<Sprite>()]));
    }

    /// <summary>
    /// Creates a row of places that all show picture 0, with x giving the position for each index.
    /// The views address the sprites by this order of creation.
    /// </summary>
    static DisplayObject Places(int count, float size, Func<int, float> x)
    {
        var row = new DisplayObject();
        for (int i = 0; i < count; i++) row.Add(TablePictures.Show("Place", TablePictures.Ball(0), size).At(x(i), 0));
        return row;
    }
}
