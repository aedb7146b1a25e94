/*
 * Builds the clickable rows and cards for options that are on or off. CheckBox and Radio differ
 * only in the flag they hand to Create, while Card puts the same kinds of parts into its own
 * taller layout. In both layouts the option component receives the mark's sprite and the starting
 * state, and the touch area passes clicks on to that component. Radio buttons are not linked to
 * each other here.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Check boxes, radio buttons, and cards that work like them.</summary>
public static class Choices
{
    /// <summary>
    /// Height of a check box or radio row; its width comes from the caller.
    /// </summary>
    public const float Height = 48;

    public const float CardHeight = 356;

    const float MarkSize = 34;

    /// <summary>A choice that is on or off, independently of others.</summary>
    public static DisplayObject CheckBox(Func<string> text, bool isOn, Action<bool>? changed = null, float width = 280) =>
        Create(text, isRadio: false, isOn, changed, width);

    /// <summary>One of several choices, of which only one is on. The owner must switch the others off.</summary>
    public static DisplayObject Radio(Func<string> text, bool isOn, Action<bool>? changed = null, float width = 280) =>
        Create(text, isRadio: true, isOn, changed, width);

    /// <summary>A choice with a picture and an explanation.</summary>
    public static DisplayObject Card(
        Func<string> title, Func<string> text, DisplayObject picture, bool isRadio, bool isOn, float width)
    {
        // The lowest 138 units of the card hold the title and text. The picture is centred in the
        // rest, which spans -40 to 178, so its middle is 69, lowered by 4 to 65.
        const float textHeight = 138;
        var ground = new Frame(width, CardHeight, Measures.Round) { Color = new(0x48000000) };
        var mark = new Sprite(Icons.Atlas, "") { Width = MarkSize, Height = MarkSize };
        var option = new FormOptionView(mark, isRadio) { Ground = ground, IsOn = isOn };
        var light = new Frame(width, CardHeight, Measures.Round) { Color = new(0x12FFFFFF) };
        var glow = new DisplayObject("Glow") { Alpha = 0, Components = { light } };
        // Positions count from the card's centre with Y upwards. The title is at 138 - 24 - 178 =
        // -64, which is 24 below the top of the text area.
        float left = 20 - width / 2, titleY = textHeight - 24 - CardHeight / 2;
        var choice = new DisplayObject("Choice")
        {
            Components = { ground, new TouchArea { Clicked = option.SimulateClick }, new Button { Glow = glow },
                new SoundButtonView(), option },
            Children =
            {
                glow,
                picture.At(0, textHeight / 2 - 4),
                new("Mark") { X = left + MarkSize / 2, Y = titleY, Components = { mark } },
                Texts.Line(title, Typography.Heading, Palette.Ivory, width - MarkSize - 60, TextAlign.Left)
                    .At(left + MarkSize + 12, titleY),
                Texts.Create(text, Typography.Small, Palette.Mist, width - 40, TextAlign.Left).At(left, titleY - 60),
            },
        };
        // Only the check box gets this component, because a second click on it would undo the
        // first.
        return isRadio ? choice : choice.With(new ProtectDoubleClickView());
    }

    static DisplayObject Create(Func<string> text, bool isRadio, bool isOn, Action<bool>? changed, float width)
    {
        var mark = new Sprite(Icons.Atlas, "") { Width = MarkSize, Height = MarkSize };
        var option = new FormOptionView(mark, isRadio) { IsOn = isOn, Changed = changed };
        var glow = new DisplayObject("Glow")
        {
            Alpha = 0,
            Components = { new Frame(width, Height, Measures.RoundSmall) { Color = new(0x12FFFFFF) } },
        };
        // The frame's default colour is transparent, so it draws nothing visible but gives the row
        // its size. With a width of 280 the mark spans -134 to -100, and the text starts at -88,
        // 12 units after it.
        var choice = new DisplayObject("Choice")
        {
            Components =
            {
                new Frame(width, Height) { Color = default },
                new TouchArea { Clicked = option.SimulateClick },
                new Button { Glow = glow },
                new SoundButtonView(),
                option,
            },
            Children =
            {
                glow,
                new("Mark") { X = (MarkSize - width) / 2 + 6, Components = { mark } },
                Texts.Line(text, Typography.Body, Palette.Ivory, width - MarkSize - 26, TextAlign.Left).At(
                    MarkSize + 18 - width / 2, 0),
            },
        };
        return isRadio ? choice : choice.With(new ProtectDoubleClickView());
    }
}
