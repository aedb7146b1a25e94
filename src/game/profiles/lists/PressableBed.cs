using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>What a row stands on that lights up under the pointer and can be pressed.</summary>
static class PressableBed
{
    public static DisplayObject Create(float width, float height, Action clicked, Action? doubleClicked = null)
    {
        var light = new Frame(width, height, Measures.RoundSmall) { Color = new SKColor(0x14FFFFFF) };
        var glow = new DisplayObject("Glow") { Alpha = 0, Components = { light } };
        return Surfaces.Bed(width, height).With(glow)
            .With(new TouchArea { Clicked = clicked, DoubleClicked = doubleClicked })
            .With(new Button { Glow = glow }).With(new SoundButtonView());
    }
}
