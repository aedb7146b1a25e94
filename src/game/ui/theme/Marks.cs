using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Ui;

/// <summary>Small signs: chips, badges, medals, coins and balls.</summary>
public static class Marks
{
    static readonly SKColor[] Metals = [new(0xFFF2C14E), new(0xFFDCE0E2), new(0xFFD9935A)];

    /// <summary>A word or two in a rounded frame, such as a status or a level.</summary>
    public static DisplayObject Chip(Func<string> text, SKColor color, float width = 110, string? icon = null)
    {
        const float height = 32, iconSize = 18;
        float left = icon == null ? 0 : iconSize + 5;
        var chip = new DisplayObject("Chip")
        {
            Components =
            {
                new Frame(width, height, height / 2) { Color = color.WithAlpha(0x38), BorderColor = color.WithAlpha(0xA0) },
            },
            Children = { Texts.Line(text, Typography.Caption, Palette.Ivory, width - 24 - left).At(left / 2, 0) },
        };
        return icon == null ? chip : chip.With(Icons.Create(icon, iconSize, color).At(12 + (iconSize - width) / 2, 0));
    }

    /// <summary>A counter at the corner of a button or picture, such as the number of unread messages.</summary>
    public static DisplayObject Badge(string number)
    {
        var ground = new Frame(26, 26, 13)
        {
            Color = Palette.Red,
            BorderColor = Palette.Ivory,
            BorderWidth = 2,
            ShadowColor = Palette.Shadow,
            ShadowSize = 6,
            ShadowDrop = 2,
        };
        var label = new Label("", 15, TextWeight.Bold) { Color = Palette.Ivory };
        var badge = new Badge(ground, label);
        badge.Show(number);
        return new DisplayObject("Badge")
        {
            Components = { ground, badge },
            Children = { new("Number") { Components = { label } } },
        };
    }

    /// <summary>Changes the number on a badge.</summary>
    public static void SetBadge(this DisplayObject badge, string number) => badge.Get<Badge>()!.Show(number);

    /// <summary>The sign between two opponents.</summary>
    public static DisplayObject Versus(float size = 38, string text = "VS") => new("VS")
    {
        Components =
        {
            new Label(text, size, TextWeight.Bold) { Color = Palette.BrassLight, Outline = Palette.Night, OutlineWidth = 3 },
        },
    };

    /// <summary>The cup at the winner's portrait.</summary>
    public static DisplayObject Cup(float size) => new("Cup")
    {
        Components =
        {
            new Frame(size, size, size / 2)
            {
                Color = Palette.BrassLight,
                BottomColor = Palette.Brass,
                BorderColor = Palette.Deep,
                BorderWidth = 3,
                ShadowColor = Palette.Shadow,
            },
        },
        Children = { Icons.Create(Icons.Trophy, MathF.Round(size * 0.58f), Palette.Ink) },
    };

    /// <summary>The medal for one of the first three places.</summary>
    public static DisplayObject Place(int place, float size) => Medal(Metals[place - 1], size).With(new DisplayObject("Place")
    {
        Components =
        {
            new Label { Text = $"{place}", Style = Typography.Number with { Size = size * 0.55f }, Color = Palette.Ink },
        },
    });

    public static DisplayObject Medal(SKColor metal, float size) => new("Medal")
    {
        Components =
        {
            new Frame(size, size, size / 2)
            {
                Color = metal,
                BottomColor = new SKColor((byte)(metal.Red * 0.72f), (byte)(metal.Green * 0.72f), (byte)(metal.Blue * 0.72f)),
                BorderColor = new SKColor(0x90FFFFFF),
                BorderWidth = 2,
                ShadowColor = Palette.Shadow,
                ShadowSize = 6,
                ShadowDrop = 2,
            },
        },
    };

    /// <summary>
    /// The VIP mark for a portrait, with a background that makes it visible on any picture. <see cref="ShowVip"/> shows it.
    /// </summary>
    public static DisplayObject Vip(float size) => new("Vip")
    {
        IsActive = false,
        Components = { new Frame(size, size, size / 2) { Color = Palette.Night, BorderColor = Palette.Brass } },
        Children = { Icons.Create(Icons.Crown, MathF.Round(size * 0.66f), Palette.BrassLight) },
    };

    /// <summary>Shows a crown for a VIP and a gem for a Premium player. Hides the mark for all others.</summary>
    public static void ShowVip(this DisplayObject mark, Player player)
    {
        mark.IsActive = player.IsVip();
        mark.GetInTree<Sprite>().Single().Name = player.IsPremium() ? Icons.Gem : Icons.Crown;
    }

    /// <summary>An amount of coins.</summary>
    public static DisplayObject Coins(string amount, float width = 160) => Coins(amount, width, out _);

    /// <param name="label">The label with the amount, to change it later.</param>
    /// <param name="sign">A picture to show in place of the coin.</param>
    public static DisplayObject Coins(string amount, float width, out Label label, DisplayObject? sign = null)
    {
        const float height = 44;
        label = new Label(amount, 0)
        {
            Style = Typography.Number,
            Color = Palette.BrassLight,
            MaxWidth = width - 66,
            ShrinkToFit = true,
        };
        return new DisplayObject("Coins")
        {
            Components =
            {
                new Frame(width, height, height / 2)
                {
                    Color = new SKColor(0x90000000),
                    BorderColor = Palette.Brass.WithAlpha(0x90),
                },
            },
            Children =
            {
                (sign ?? Icons.Create(Icons.Coin, 34)).At(24 - width / 2, 0),
                new("Amount") { X = 18, Components = { label } },
            },
        };
    }

    public static DisplayObject WhiteBall() => Ball("french-player-ball-1");

    public static DisplayObject YellowBall() => Ball("french-player-ball-2");

    public static DisplayObject RedBall() => Ball("french-ball-red");

    /// <summary>A ball with the same picture as on the table.</summary>
    static DisplayObject Ball(string picture)
    {
        const float size = 46;
        return new DisplayObject("Ball")
        {
            Components =
            {
                new Frame(size, size, size / 2) { Color = SKColors.Transparent, ShadowColor = Palette.Shadow },
            },
            Children = { new("Picture") { Components = { new Sprite("billiards", picture) { Width = size, Height = size } } } },
        };
    }
}
