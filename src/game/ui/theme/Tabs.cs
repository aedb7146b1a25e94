/*
 * Builds a bar of equally wide tabs and keeps the plate and the caption colours in step with the
 * selected index. Create adds the component to the bar last, since its constructor needs the
 * finished plate and captions. A click goes through Choose, which sets Selected and then calls
 * Changed, while code that sets Selected itself gets no call.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>A row of tabs. A brass plate slides to the selected one.</summary>
public sealed class Tabs : Component
{
    public const int None = -1;

    const float Height = 52;

    readonly DisplayObject plate;
    readonly Label[] captions;
    readonly float tabWidth;
    int selected;

    Tabs(DisplayObject plate, Label[] captions, float tabWidth) =>
        (this.plate, this.captions, this.tabWidth) = (plate, captions, tabWidth);

    /// <summary>Called when the player has chosen another tab.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>The index of the selected tab, or <see cref="None"/> if the current contents belong to no tab.</summary>
    public int Selected
    {
        get => selected;
        set
        {
            selected = value;
            for (int i = 0; i < captions.Length; i++) captions[i].Color = i == value ? Palette.Ink : Palette.Mist;
            plate.IsActive = value != None;
            if (value == None) return;
            float x = XOf(value);
            // Off stage the plate is put in place at once, so the first selection, made in Create,
            // doesn't slide.
            if (plate.Stage == null) plate.X = x;
            else plate.MoveTo(x, 0, Motion.Short, Ease.OutCubic);
        }
    }

    public static DisplayObject Create(float width, Action<int>? changed, params Func<string>[] texts)
    {
        // Leaves 4 units free at each end: a width of 608 with 3 texts gives tabs of 200.
        float tabWidth = (width - 8) / texts.Length;
        var plate = new DisplayObject("Plate")
        {
            Components =
            {
                new Frame(tabWidth, Height - 8, Measures.RoundSmall) { Color = Palette.BrassLight, BottomColor = Palette.Brass },
            },
        };
        var bar = Surfaces.Bed(width, Height, Measures.Round).Named("Tabs").With(plate);
        var captions = new Label[texts.Length];
        for (int i = 0; i < texts.Length; i++) captions[i] = AddTab(i);
        // Has to follow the loop, because it only finds labels that are already in the bar's tree.
        Texts.SetAlike(bar);
        bar.Add(new Tabs(plate, captions, tabWidth) { Selected = 0, Changed = changed });
        return bar;

        Label AddTab(int index)
        {
            var caption = Texts.Line(texts[index], Typography.Button with { Size = 20 }, Palette.Mist, tabWidth - 20);
            bar.Add(new DisplayObject("Tab")
            {
                X = (index - (texts.Length - 1) / 2f) * tabWidth,
                Components =
                {
                    new Frame(tabWidth, Height) { Color = SKColors.Transparent },
                    new TouchArea { Clicked = () => bar.Get<Tabs>()!.Choose(index) },
                    new Button(),
                    new SoundButtonView(),
                },
                Children = { caption },
            });
            return caption.Get<Label>()!;
        }
    }

    void Choose(int index)
    {
        if (index == selected) return;
        Selected = index;
        Changed?.Invoke(index);
    }

    /// <summary>
    /// Counts from the middle of the bar: 3 tabs of 200 lie at -200, 0 and 200. AddTab uses the
    /// same formula, so both must change together.
    /// </summary>
    float XOf(int index) => (index - (captions.Length - 1) / 2f) * tabWidth;
}
