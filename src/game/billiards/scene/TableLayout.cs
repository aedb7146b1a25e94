/*
 * Builds the tree of display objects for the table once, in the constructor. The objects on the
 * cloth hang below one object that is moved by half the table's size, so the root's own origin is
 * the middle of the table. The helper methods each return a branch of the tree, and some also
 * store the view they create in a property for later use. Drawing order comes from the depths, not
 * from the order in which children are added.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The table with all that lies on it. The cloth's lower left corner is the origin of balls, guides and cue.</summary>
sealed class TableLayout
{
    public TableLayout(UiShotContainerView powerBar, SpinSelectorView spinSelector, TouchArea touch)
    {
        // The same object is given to the hand's view and added to the cloth, so what the view
        // does to it shows on the table.
        var area = BreakArea();
        Hand = new BallOnHandView(area);
        // The touch circle is 68 across, a little smaller than the mark of 76.
        var hand = new DisplayObject("Hand")
        {
            Depth = TableDepths.Marks,
            Components =
            {
                new HandMark { Width = 76, Height = 76 },
                new TouchArea { Radius = 34 },
                Hand,
            },
        };
        var corner = new DisplayObject("Cloth") { X = -TableMeasures.Width / 2, Y = -TableMeasures.Height / 2 };
        corner.With(area);
        // Goes up from 0, so that a ball's place in Balls equals its index.
        for (int i = 0; i < PoolTableConfig.TOTAL_BALLS_8_BALL; i++) corner.Add(Ball(i));
        // Guides and Cue also set Guide and Stick, which are null until these calls.
        corner.With(Guides(), TargetMark(), hand, Cue(powerBar, spinSelector, touch));

        Root = new DisplayObject("Table")
        {
            Components = { new Panel() },
            Children = { corner },
        };
    }

    public DisplayObject Root { get; }
    public List<BallView> Balls { get; } = [];
    public StickView Stick { get; private set; } = null!;
    public ShotGuideView Guide { get; private set; } = null!;
    public BallOnHandView Hand { get; }

    /// <summary>
    /// Adds the new view to Balls as a side effect. The object starts inactive, so a ball stays out
    /// of view until it is activated.
    /// </summary>
    DisplayObject Ball(int index)
    {
        float size = TableMeasures.BallSize;
        var sphere = new BallWidget { Width = size, Height = size };
        // A child of the ball, so it moves with it, yet its own depth keeps it in the layer of
        // shadows.
        var shadow = new DisplayObject("Shadow")
        {
            Depth = TableDepths.Shadows,
            Components = { TablePictures.ShadowOf(size) },
        };
        var view = new BallView(index, sphere, shadow);
        Balls.Add(view);
        return new DisplayObject($"Ball {index}")
        {
            Depth = TableDepths.Balls,
            IsActive = false,
            Components = { sphere, view },
            Children = { shadow },
        };
    }

    /// <summary>
    /// The ghost ball and the three lines each get an object of their own, so that each can be
    /// placed and turned separately. The lines start with a width of 0.
    /// </summary>
    DisplayObject Guides()
    {
        var ball = new Sprite(TablePictures.Atlas, TablePictures.GhostBall);
        Frame line = GuideLine(SKColors.White), cueReaction = GuideLine(SKColors.White),
            ballReaction = GuideLine(Palette.BrassLight);
        Guide = new ShotGuideView(ball, line, cueReaction, ballReaction);
        return new DisplayObject("Guide")
        {
            Components = { Guide },
            Children =
            {
                Part(line),
                Part(cueReaction),
                Part(ballReaction),
                Part(ball),
            },
        };

        static DisplayObject Part(Widget widget) => new("Part") { Depth = TableDepths.Guide, Components = { widget } };
    }

    /// <summary>
    /// A light line with a dark edge, from the object's position along its x axis. Its length is the frame's width.
    /// </summary>
    static Frame GuideLine(SKColor color) => new(0, 1.8f, 0.9f)
    {
        Pivot = Pivots.Left,
        Color = color.Fade(0.9f),
        ShadowColor = Shade.Black(0.7f),
        ShadowSize = 2,
        ShadowDrop = 0,
    };

    static DisplayObject TargetMark() => new("Target")
    {
        // Below the balls, so that it doesn't cover the numbers of those beside it.
        Depth = TableDepths.Guide,
        IsActive = false,
        Components = { new Sprite(TablePictures.Atlas, TablePictures.Target), new TargetBallView() },
    };

    /// <summary>
    /// The pivots on the right make the cue and its shadow extend to the left from their object's
    /// position. The sprite gets no picture here.
    /// </summary>
    DisplayObject Cue(UiShotContainerView powerBar, SpinSelectorView spinSelector, TouchArea touch)
    {
        var sprite = new Sprite { Pivot = Pivots.Right };
        var shadow = new DisplayObject("Shadow")
        {
            Depth = TableDepths.Shadows,
            Components = { new Sprite(TablePictures.Atlas, TablePictures.CueShadow) { Pivot = Pivots.Right } },
        };
        Stick = new StickView(sprite, shadow, touch) { PowerBar = powerBar, SpinSelector = spinSelector };
        return new DisplayObject("Stick")
        {
            Components = { Stick },
            Children = { new("Cue") { Depth = TableDepths.Cue, Components = { sprite }, Children = { shadow } } },
        };
    }

    /// <summary>
    /// Covers the left quarter of the cloth over its full height: with its pivot at the bottom left
    /// and no position set, it starts at the cloth's corner.
    /// </summary>
    static DisplayObject BreakArea() => new("Break Area")
    {
        Depth = TableDepths.BreakArea,
        Components =
        {
            new BreakArea { Width = TableMeasures.Width / 4, Height = TableMeasures.Height, Pivot = Pivots.BottomLeft },
        },
    };
}
