/*
 * Builds the display tree of a player's plate, and the background that the score board shares with
 * it. Build creates the widgets first, hands them to an AvatarView and then places the same
 * instances in the tree, so what the view changes is what is drawn. The sign in hand mirrors the
 * horizontal positions: -1 for PlayerA on the left, 1 for PlayerB on the right.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A player's plate beside the score board; the second one mirrors the first.</summary>
static class PlateLayout
{
    public const float Width = 286, Height = 82;

    const float Face = 62;

    public static DisplayObject Build(PlayerType side)
    {
        bool isLeft = side == PlayerType.PlayerA;
        // Measured from the plate's middle towards its outer edge. Half the width is 143, so the
        // face lies at 99 and the text begins at 55 on the player's side.
        float hand = isLeft ? -1 : 1, faceX = hand * (Width / 2 - 44), textX = hand * (Width / 2 - 88);
        var plate = Ground(Width);
        var name = Text(Typography.Heading, Palette.Ivory);
        var level = Text(Typography.Small, Palette.Mist);
        var ring = new TimerRing { Width = Face + 12, Height = Face + 12 };
        var picture = Portraits.Face(Face);
        var vip = Marks.Vip(28).At(faceX - hand * 24, 24);
        // The reversed sign shifts the bubble towards the middle of the screen, and its Y of -73
        // puts it beyond the plate's edge at -41.
        var bubble = SpeechBubble.Create(-hand * 50, -Height / 2 - 32);
        // Stays disabled until RenderPlayer finds something to offer.
        var touch = new TouchArea { IsEnabled = false };
        var avatar = new AvatarView(side)
        {
            UsernameLabel = name,
            LevelLabel = level,
            Portrait = picture.Get<AvatarDisplayView>()!,
            Vip = vip,
            Touch = touch,
            Timer = ring,
            Plate = plate,
            Bubble = bubble.Get<SpeechBubble>()!,
        };
        // Set afterwards because the view needs the touch area when it is created, and the touch
        // area needs the view's method.
        touch.Clicked = avatar.TogglePlayerOptions;
        return new DisplayObject($"Plate {side}")
        {
            X = hand * Width,
            Components = { plate, avatar, touch, new ProtectDoubleClickView() },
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

        // Anchors a text at its end beside the face, so that it grows towards the other edge. On
        // the left plate it may run from -55 to 127, which leaves 16 before the edge at 143.
        Label Text(TextStyle style, SKColor colour) => new()
        {
            Style = style,
            Color = colour,
            MaxWidth = Width - 104,
            ShrinkToFit = true,
            Align = isLeft ? TextAlign.Left : TextAlign.Right,
            Pivot = isLeft ? Pivots.Left : Pivots.Right,
        };
    }

    /// <summary>
    /// Returns a new frame at each call, so the score board can resize its own without touching the
    /// plates.
    /// </summary>
    public static Frame Ground(float width) => new(width, Height, Measures.Round)
    {
        Color = new SKColor(0xE0102226),
        BottomColor = new SKColor(0xE00A1719),
        BorderColor = Palette.Edge,
        ShadowColor = Palette.Shadow,
    };
}
