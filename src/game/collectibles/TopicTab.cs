/*
 * Draws one tab in a column beside the book. Create builds the parts and stores them in the
 * component. Show then has to be called to give the tab its position, colours, progress and badge,
 * and again when one of these changes.
 */
using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>The tab of a topic at the edge of the book.</summary>
public sealed class TopicTab(ProductCategory topic, SKColor color) : Component
{
    const float Width = 138, Height = 54, Gap = 6, TextWidth = 113, BarWidth = 100, Middle = 12;

    /// <summary>
    /// Create fills these in; Show would fail on a tab made with the constructor alone.
    /// </summary>
    DisplayObject badge = null!, bar = null!, closed = null!;
    Label caption = null!;
    Frame ground = null!;

    public ProductCategory Topic => topic;

    public static DisplayObject Create(ProductCategory topic, SKColor color, Action chosen)
    {
        var caption = Texts.Create(() => CardTexts.TitleOf(topic), Typography.Caption, Palette.Ivory, TextWidth);
        var ground = new Frame(Width, Height, Measures.RoundSmall)
        {
            ShadowColor = Palette.Shadow,
            ShadowSize = 8,
            ShadowDrop = 3,
        };
        var tab = new TopicTab(topic, color)
        {
            ground = ground,
            caption = caption.Get<Label>()!,
            badge = Marks.Badge("1").At(Width / 2 + 3, Height / 2 - 3),
            bar = ProgressBar.Create(BarWidth, 7, track: new(0x40000000)).At(Middle, 9 - Height / 2),
            closed = Icons.Create(Icons.Lock, 16, Palette.Ivory).At(Middle, 12 - Height / 2),
        };
        return Buttons.Surface(ground, chosen, caption.At(Middle, 7), tab.bar, tab.closed, tab.badge).Named(topic.Name).With(tab);
    }

    /// <param name="place">The position of the tab, starting with 0 at the top.</param>
    public void Show(int place, bool isSelected, bool isOpen, int owned, int news)
    {
        // Y jumps at once, so that only X is animated. The tab at place 2 is at -120.
        Object.Y = -place * (Height + Gap);
        Object.MoveTo(isSelected ? 0 : -10, Object.Y, Motion.Short, Ease.OutCubic);
        // Being selected counts before being closed, so a closed topic that is selected has the
        // colour of paper too.
        ground.Color = isSelected ? SpreadLayout.Paper : isOpen ? color : Palette.Faint;
        ground.BottomColor = isSelected ? SpreadLayout.PaperShade : ground.Color;
        caption.Color = isSelected ? Palette.Ink : Palette.Ivory;
        bar.IsActive = isOpen;
        // Without the cast this would be an integer division, and 3 of 12 cards would give 0 in
        // place of 0.25.
        bar.Get<ProgressBar>()!.Value = owned / (float)topic.Products.Count;
        closed.IsActive = !isOpen;
        closed.Get<Sprite>()!.Color = caption.Color;
        badge.IsActive = news > 0;
        badge.SetBadge($"{news}");
    }
}
