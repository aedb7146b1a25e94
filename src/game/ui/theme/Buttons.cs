/*
 * Builds clickable objects from a frame, a touch area, a Button component and a click sound. The
 * methods named after a look, and Icon, end in the Create that takes any contents, which makes a
 * foot and a movable face on it. Surface and Bed have no face, so they only scale and light up.
 * The extension methods at the end change a finished button through the parts recorded in its
 * Button component, so they work only where the builder has filled in those parts.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The buttons of the game: <c>Buttons.Primary(() => Trans.Buttons.PLAY, view.Play).At(0, -200)</c>.</summary>
public static class Buttons
{
    /// <summary>How much of a button's foot is visible below its face.</summary>
    const float Lift = 4;

    public static DisplayObject Primary(Func<string> text, Action? clicked = null, float width = 240, string? icon = null) =>
        Create(ButtonLook.Primary, text, clicked, width, Measures.ButtonHeight, icon);

    public static DisplayObject Secondary(Func<string> text, Action? clicked = null, float width = 240, string? icon = null) =>
        Create(ButtonLook.Secondary, text, clicked, width, Measures.ButtonHeight, icon);

    public static DisplayObject Quiet(Func<string> text, Action? clicked = null, float width = 240, string? icon = null) =>
        Create(ButtonLook.Quiet, text, clicked, width, Measures.ButtonHeight, icon);

    public static DisplayObject Danger(Func<string> text, Action? clicked = null, float width = 240, string? icon = null) =>
        Create(ButtonLook.Danger, text, clicked, width, Measures.ButtonHeight, icon);

    /// <summary>A button with only a picture.</summary>
    public static DisplayObject Icon(
        string icon, Action? clicked = null, float size = Measures.IconButton, ButtonLook? look = null)
    {
        // The look also supplies the picture's tint, so it must be settled before the picture is
        // made.
        look ??= ButtonLook.Secondary;
        var picture = Icons.Create(icon, MathF.Round(size * 0.5f), look.Text);
        var button = Create(look, clicked, size, size, picture).Named(icon);
        // Recorded for SetIcon. Caption stays null here, so SetCaption and SetLook are not for
        // these buttons.
        button.Get<Button>()!.Icon = picture.Get<Sprite>();
        return button;
    }

    /// <summary>A button of any size and look, such as a small one in a list.</summary>
    public static DisplayObject Create(
        ButtonLook look, Func<string> text, Action? clicked, float width, float height, string? icon = null)
    {
        // The room an icon takes beside the text: at height 60, 27 for the icon plus the space
        // between. Without an icon it is 0 and the text stays centred.
        float iconSize = MathF.Round(height * 0.45f), room = icon == null ? 0 : iconSize + Measures.Near;
        // Low buttons get smaller text: at height 30 it is at most 12.
        var style = Typography.Button with { Size = Math.Min(Typography.Button.Size, height * 0.4f) };
        // The text may fill what is left after a gap on both sides and the icon. Moving it right
        // by half the icon's room centres icon and text as a pair.
        var caption = Texts.Line(text, style, look.Text, width - 2 * Measures.Gap - room).Named("Caption").At(room / 2, 0);
        var picture = icon == null ? null : Icons.Create(icon, iconSize, look.Text).With(new BesideText(caption.Get<Label>()!));
        // The picture is a child of the caption because BesideText places it relative to the
        // middle of the text.
        if (picture != null) caption.Add(picture);
        var button = Create(look, clicked, width, height, caption);
        // The contents overload knows nothing of captions or icons, so they are recorded here for
        // the Set methods.
        button.Get<Button>()!.Caption = caption.Get<LocalizedText>();
        button.Get<Button>()!.Icon = picture?.Get<Sprite>();
        return button;
    }

    /// <summary>A button with any contents.</summary>
    public static DisplayObject Create(
        ButtonLook look, Action? clicked, float width, float height, params ReadOnlySpan<DisplayObject> contents)
    {
        // A flat button has no foot, but its face is placed as on raised buttons, so that they line up.
        float faceHeight = height - Lift;
        // Low buttons get smaller corners: at height 36 the radius is at most 10.
        float radius = Math.Min(Measures.Round, height / 3.6f);
        // Invisible until the Button component fades it in. As a child of the face, it sinks along
        // with it.
        var glow = new DisplayObject("Glow")
        {
            Alpha = 0,
            Components = { new Frame(width, faceHeight, radius) { Color = new SKColor(0x24FFFFFF) } },
        };
        // Button reads this Y as its lift and moves the face to the opposite value on a press. At
        // height 60, the face is 56 high and moves from 2 to -2, so the visible strip of foot
        // changes from the bottom edge to the top.
        var face = new DisplayObject("Face")
        {
            Y = Lift / 2,
            Components =
            {
                new Frame(width, faceHeight, radius) { Color = look.Top, BottomColor = look.Bottom, BorderColor = look.Border },
            },
            Children = { glow },
        };
        // Button throws on creation if its object has no touch area. The contents go into the
        // face, not the foot, so that they move with it.
        return new DisplayObject("Button")
        {
            Components =
            {
                new Frame(width, height, radius)
                {
                    // A look with a transparent foot, such as Quiet, gets no shadow either.
                    Color = look.Foot,
                    ShadowColor = look.Foot.Alpha > 0 ? new SKColor(0x58000000) : SKColors.Transparent,
                    ShadowSize = 10,
                    ShadowDrop = 4,
                },
                new TouchArea { Clicked = clicked },
                new Button { Glow = glow, Face = face },
                new SoundButtonView(),
            },
            Children = { face.With(contents) },
        };
    }

    /// <summary>A clickable surface, such as a card. It may contain other buttons.</summary>
    public static DisplayObject Surface(Frame ground, Action? clicked, params ReadOnlySpan<DisplayObject> contents)
    {
        // The glow copies the ground's size and corners once, so the ground must have its final
        // size before this call.
        var glow = new DisplayObject("Glow")
        {
            Alpha = 0,
            Components = { new Frame(ground.Width, ground.Height, ground.Radius) { Color = new SKColor(0x1CFFFFFF) } },
        };
        return new DisplayObject("Surface")
        {
            Components = { ground, new TouchArea { Clicked = clicked }, new Button { Glow = glow }, new SoundButtonView() },
            Children = { glow },
        }.With(contents);
    }

    /// <summary>The background of a clickable row. It lights up under the pointer.</summary>
    public static DisplayObject Bed(float width, float height, Action clicked, Action? doubleClicked = null)
    {
        var light = new Frame(width, height, Measures.RoundSmall) { Color = new SKColor(0x14FFFFFF) };
        var glow = new DisplayObject("Glow") { Alpha = 0, Components = { light } };
        // The touch area is added before the Button, which looks it up when it is created.
        return Surfaces.Bed(width, height).With(glow)
            .With(new TouchArea { Clicked = clicked, DoubleClicked = doubleClicked })
            .With(new Button { Glow = glow }).With(new SoundButtonView());
    }

    /// <summary>
    /// Only for buttons created with a text; on others Caption is null and this throws.
    /// </summary>
    public static void SetCaption(this DisplayObject button, Func<string> text) => button.Get<Button>()!.Caption!.Text = text;

    public static void SetIcon(this DisplayObject button, string icon) => button.Get<Button>()!.Icon!.Name = icon;

    /// <summary>Changes the look of a raised button with a caption.</summary>
    public static void SetLook(this DisplayObject button, ButtonLook look)
    {
        // The button's own frame is the foot. Its shadow stays as Create chose it, hence only
        // raised looks fit here.
        button.Get<Frame>()!.Color = look.Foot;
        var parts = button.Get<Button>()!;
        var face = parts.Face!.Get<Frame>()!;
        (face.Color, face.BottomColor, face.BorderColor) = (look.Top, look.Bottom, look.Border);
        parts.Caption!.Object.Get<Label>()!.Color = look.Text;
        // Without an icon, nothing is assigned. The tint depends on the icon's name as well as on
        // the text colour.
        parts.Icon?.Color = Icons.Tint(parts.Icon.Name, look.Text);
    }

    /// <summary>Gives a button a sound of its own in place of the usual click.</summary>
    public static DisplayObject Sounding(this DisplayObject button, string sound)
    {
        // Returns the same button, so that the call can be chained while building a screen.
        button.Get<SoundButtonView>()!.OnPressSound = sound;
        return button;
    }

    /// <summary>
    /// Setting the current state again does nothing. A change also switches the touch area and
    /// clears hovering and pressing.
    /// </summary>
    public static void SetEnabled(this DisplayObject button, bool isEnabled) => button.Get<Button>()!.IsEnabled = isEnabled;
}
