/*
 * Shows a player's possible actions as a column of buttons next to the pointer. Build makes just
 * the transparent area that closes the panel, because the size and place of the bubble depend on
 * the actions and the pointer, which BindPlayer learns later. BindPlayer adds its parts without
 * removing earlier ones, so it expects a freshly built panel.
 */
using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The actions for a player, in a bubble beside the pointer. A click elsewhere closes it.</summary>
public sealed class UserButtonsView : View
{
    public const string RESOURCES_NAME = "User Buttons Panel";

    const float ButtonWidth = 230, ButtonHeight = 50, Padding = 12, Arrow = 22, Margin = 12;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new UserButtonsView();
        return new DisplayObject("User Buttons")
        {
            Components = { view },
            Children =
            {
                new("Elsewhere")
                {
                    // Scrolling closes the bubble too, because it is placed once and would not
                    // follow a list moving beneath it.
                    Components =
                    {
                        new ScreenFill { Color = SKColors.Transparent },
                        new TouchArea { Clicked = view.Hide, Scrolled = _ => view.Hide() },
                    },
                },
            },
        };
    }

    public void BindPlayer(Player player, IReadOnlyList<PlayerAction> actions)
    {
        Object.Depth = Depths.PlayerBubble;
        const float width = ButtonWidth + 2 * Padding, step = ButtonHeight + Measures.Near;
        // There is one gap fewer than there are buttons: three actions take 3 * 50, two gaps and
        // 24 of padding.
        float height = actions.Count * step - Measures.Near + 2 * Padding;
        var at = Object.FromStage(Stage.Input.Pointer);
        // The bubble is on the side with more room. Near the top or bottom of the screen, it moves along its arrow.
        float side = at.X + Arrow + width + Margin < Stage.Screen.UnitWidth / 2 ? 1 : -1;
        // The furthest the bubble's centre may be from the middle of the screen. With a screen
        // height of 720 and a bubble of 200, that is 360 - 100 - 12 = 248. The bubble and both
        // margins must fit the screen, since Math.Clamp throws if its bounds are reversed.
        float most = Stage.Screen.UnitHeight / 2 - height / 2 - Margin, y = Math.Clamp(at.Y, -most, most);
        var arrow = new DisplayObject("Arrow")
        {
            Rotation = 45,
            Components = { new Frame(Arrow, Arrow, 3) { Color = Palette.Brass } },
        };
        var bubble = new DisplayObject("Bubble")
        {
            Components =
            {
                new Frame(width, height, Measures.Round)
                {
                    Color = Palette.Cloth,
                    BottomColor = Palette.Slate,
                    BorderColor = Palette.Brass,
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 24,
                    ShadowDrop = 8,
                },
                new TouchArea(),
            },
        };
        for (int i = 0; i < actions.Count; i++)
        {
            var action = actions[i];
            var button = Buttons.Create(
                ButtonLook.Quiet, () => action.Text(player), () => Run(action, player), ButtonWidth, ButtonHeight, action.Icon);
            // Whether the button is enabled is decided once, here, while the caption is passed as
            // a function.
            button.SetEnabled(action.IsEnabled(player));
            bubble.Add(button.At(0, height / 2 - Padding - ButtonHeight / 2 - i * step));
        }
        Texts.SetAlike(bubble);
        // The arrow is centred on the bubble's near edge, 22 from the pointer, and stays 22 inside
        // its ends. With a height of 200 and y at 248, a pointer at 340 gets its arrow at 326.
        Object.Add(arrow.At(at.X + side * Arrow, Math.Clamp(at.Y, y - height / 2 + Arrow, y + height / 2 - Arrow)));
        Object.Add(bubble.At(at.X + side * (Arrow + width / 2), y));
        bubble.Scale = 0.8f;
        bubble.ScaleTo(1, Motion.Short, Ease.OutBack);
    }

    // It may not be the topmost panel, because a challenge may have opened since.
    public void Hide() => PanelLoader.Close(Object);

    void Run(PlayerAction action, Player player)
    {
        // The bubble goes first, as the action may open a panel of its own, such as the profile.
        Hide();
        action.Run(player);
    }
}
