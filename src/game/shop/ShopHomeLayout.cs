/*
 * Composes the shop's entrance panel from two picture tiles and a row of three buttons. Build
 * creates the ShopHomeView first, because the buttons and tiles call its methods when clicked.
 * ShopWindow and Door give the two kinds of button their look, while Tables and Cues arrange the
 * sample pictures for the tiles. The zone only chooses the titles of the tiles, not the pictures.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>Builds the first panel of the shop: two large tiles for tables and cues, and buttons for everything else.</summary>
static class ShopHomeLayout
{
    /// <summary>
    /// The tiles stand at -222 and 222, so a width of 428 leaves 222 - 214 = 8 on each side of the
    /// middle, a gap of 16.
    /// </summary>
    const float Width = 940, Height = 590, WindowWidth = 428, WindowHeight = 350, DoorHeight = 92;

    public static DisplayObject Build(string zone)
    {
        var view = new ShopHomeView();
        var doors = new DisplayObject("Doors") { Components = { new Stack { IsHorizontal = true, Gap = Measures.Gap } } };
        view.ChatButton = Door(Icons.Chat, () => Trans.Shop.CHAT_TITLE, view.ShowBuyChat);
        var avatar = Door(Icons.User, () => Trans.Shop.AVATAR_TITLE, view.GoToAvatarometer);
        var vip = Door(Icons.Crown, () => Trans.Shop.VIP_PREMIUM_TITLE, view.ShowBuyVip);
        doors.With(view.ChatButton, avatar, vip);
        return Surfaces.Panel(() => Trans.Shop.SHOP_TITLE, Width, Height).With(view).With(
            PlayerCoinsView.Create().At(116 - Width / 2, (Height - Measures.TitleBar) / 2),
            ShopWindow(() => Trans.Get($"Shop/{zone}_design_title"), view.ShowBuyDesign, Tables()).At(-222, 25),
            ShopWindow(() => Trans.Get($"Shop/{zone}_secondary_design_title"), view.ShowBuySecondaryDesign, Cues()).At(222, 25),
            doors.At(0, 78 - Height / 2));
    }

    /// <summary>
    /// The goods sit 30 above the middle to leave room for the title, whose line is 40 above the
    /// lower edge.
    /// </summary>
    static DisplayObject ShopWindow(Func<string> title, Action open, DisplayObject goods) => Buttons.Surface(
        new Frame(WindowWidth, WindowHeight, Measures.Round)
        {
            Color = Palette.Lamp,
            BottomColor = Palette.Deep,
            BorderColor = Palette.Brass.WithAlpha(0x90),
            BorderWidth = 2,
        },
        open, goods.At(0, 30), Texts.Line(title, Typography.Title, Palette.Ivory, WindowWidth - 40).At(0, 40 - WindowHeight / 2));

    static DisplayObject Door(string icon, Func<string> title, Action open) => Buttons.Create(
        ButtonLook.Secondary, open, 280, DoorHeight,
        Icons.Create(icon, 36, Palette.BrassLight).At(-104, 0),
        Texts.Line(title, Typography.Heading, Palette.Ivory, 190).At(22, 0));

    static DisplayObject Tables()
    {
        const float width = 236;
        float height = width * TableShape.Outer.Height / TableShape.Outer.Width;
        return new DisplayObject("Tables").With(
            Table("bgalaxy", -66, 38, 8), Table("borientnights", 66, 4, -7), Table("bmarble", -50, -54, 4));

        DisplayObject Table(string name, float x, float y, float turn)
        {
            // Two smaller than the picture on each side, so that its black does not show around
            // the edge; only the shadow reaches out.
            var shadow = new Frame(width - 4, height - 4, 8)
            {
                Color = SKColors.Black,
                ShadowColor = Palette.Shadow,
                ShadowSize = 22,
                ShadowDrop = 9,
            };
            var picture = new Sprite(TablePictures.Atlas, TablePictures.TablePrefix + name) { Width = width, Height = height };
            return new DisplayObject(name)
            {
                X = x,
                Y = y,
                Rotation = turn,
                Components = { shadow },
                Children = { new("Picture") { Components = { picture } } },
            };
        }
    }

    /// <summary>Hangs some cues from the top edge, slightly fanned out.</summary>
    static DisplayObject Cues()
    {
        const float scale = 2.2f;
        string[] names = ["cfire", "cmoonstaff", "csakurabloom", "cdiamond", "ccandyrainbow", "crhombus"];
        // Relative to the rack, which ShopWindow raises by 30. The sides stop 2 inside the tile,
        // the width of its border, and the top at 142 + 30 = 172 stays below the tile's upper edge
        // at 175.
        var window = new SKRect(2 - WindowWidth / 2, -130, WindowWidth / 2 - 2, 142);
        var rack = new DisplayObject("Cues") { Components = { new Panel { Clip = window } } };
        for (int i = 0; i < names.Length; i++)
        {
            // For six cues this runs from -2.5 to 2.5. The first cue gets X = -150, Y = 17.5 - 120
            // = -102.5 and a rotation of 96.25; the two in the middle lie lowest, at -116.5.
            float fromMiddle = i - (names.Length - 1) / 2f;
            rack.Add(new DisplayObject(names[i])
            {
                X = fromMiddle * 60,
                Y = 7 * MathF.Abs(fromMiddle) - 120,
                Rotation = 90 - fromMiddle * 2.5f,
                Components =
                {
                    new Sprite(TablePictures.Atlas, TablePictures.CuePrefix + names[i])
                    {
                        // One scale for both sides keeps the proportions. The left end is fixed at
                        // X and Y, and what goes beyond the window is clipped.
                        Width = CuePainter.Length * scale,
                        Height = CuePainter.Thickness * scale,
                        Pivot = Pivots.Left,
                    },
                },
            });
        }
        return rack;
    }
}
