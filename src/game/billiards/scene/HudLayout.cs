/*
 * Builds the plates, the score board, the flash and the notice once, in the constructor.
 * Afterwards MatchArrangement calls Spread whenever the screen changes, which moves the plates and
 * resizes the board. Flash and Notification aren't children of Root: MatchLayout adds them to the
 * game itself, so Root's offset doesn't move them.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The area above the table: a plate for each player, and the score board between them.</summary>
sealed class HudLayout
{
    const float Y = 330, Gap = 11;

    readonly List<DisplayObject> plates;

    public HudLayout()
    {
        Label points = FlashText(new TextStyle(110, TextWeight.Bold)), reason = FlashText(Typography.Title);
        var flash = new ScoreFlash(points, reason);
        // Inactive at first. The same ScoreFlash is passed to the score board below, and the
        // reason stands 76 units under the points.
        Flash = new DisplayObject("Score Flash")
        {
            IsActive = false,
            Components = { points, flash },
            Children = { new("Reason") { Y = -76, Components = { reason } } },
        };

        // The order counts: index 0 is player A, whose bubble the board takes two lines below, so
        // the avatars must be collected before the board is made.
        plates = [PlateLayout.Build(PlayerType.PlayerA), PlateLayout.Build(PlayerType.PlayerB)];
        Avatars = [.. plates.Select(plate => plate.Get<AvatarView>()!)];
        Board = new ScoreBoardLayout(flash, Avatars[0].Bubble);
        Root = new DisplayObject("Hud") { Y = Y, Children = { Board.Root, plates[0], plates[1] } };
        Notification = Notice();
    }

    public DisplayObject Root { get; }
    public ScoreBoardLayout Board { get; }
    public IReadOnlyList<AvatarView> Avatars { get; }
    public DisplayObject Notification { get; }

    /// <summary>The points that flash over the table when they are scored.</summary>
    public DisplayObject Flash { get; }

    /// <summary>Puts the plates above the table's ends, and the board between them.</summary>
    public void Spread(float edge)
    {
        // The sign of X keeps each plate on its own side, so a plate must not start at 0, where
        // the sign is 0 too. With an edge of 600 and plates 200 wide, they go to -500 and 500.
        foreach (var plate in plates) plate.X = Math.Sign(plate.X) * (edge - PlateLayout.Width / 2);
        // The space between the plates less a gap at both ends: with the same numbers, 2 * (600 -
        // 200 - 11) = 778.
        Board.Fill(2 * (edge - PlateLayout.Width - Gap));
    }

    static Label FlashText(TextStyle style) => new()
    {
        Style = style,
        Color = Palette.BrassLight,
        Outline = new SKColor(0xC0201408),
        OutlineWidth = 3,
    };

    static DisplayObject Notice()
    {
        // Longer text shrinks to 640 units, which leaves 80 of the frame's 720 free.
        var label = new Label { Style = Typography.Title, Color = Palette.Ivory, MaxWidth = 640, ShrinkToFit = true };
        return new DisplayObject("Notification")
        {
            Y = 460,
            Alpha = 0,
            Components =
            {
                new Frame(720, 88, Measures.RoundLarge)
                {
                    Color = Palette.WalnutLight,
                    BottomColor = Palette.WalnutDark,
                    BorderColor = Palette.Brass,
                    BorderWidth = 2,
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 24,
                },
                new NotificationView(label),
            },
            Children = { new("Message") { Components = { label } } },
        };
    }
}
