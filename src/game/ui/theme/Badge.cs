using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Writes the number on a <see cref="Marks.Badge"/> and makes the badge wide enough.</summary>
public sealed class Badge(Frame ground, Label number) : Component
{
    public void Show(string text)
    {
        number.Text = text;
        ground.Width = 16 + 10 * Math.Max(1, text.Length);
    }
}
