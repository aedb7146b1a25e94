/*
 * Holds the parts of a built window so that its height can change without building it again.
 */
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>The parts of a <see cref="Surfaces.Window"/> that can be changed later.</summary>
public sealed class Window : Component
{
    public required LocalizedText Title { get; init; }
    public required DisplayObject Cloth { get; init; }
    public DisplayObject? Close { get; init; }

    /// <summary>
    /// The cloth's Y needs no update, since it depends on the rail and title bar but not on the
    /// height.
    /// </summary>
    public void SetHeight(float height)
    {
        Object.Widget!.Height = height;
        Cloth.Widget!.Height = height - Measures.TitleBar - Surfaces.Rail;
        Title.Object.Y = (height - Measures.TitleBar) / 2;
        Close?.Y = Title.Object.Y;
    }
}
