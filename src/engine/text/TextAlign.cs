/*
 * Places lines within TextLayout's width; Center also evens out wrapped lines.
 */
namespace Zorvanta.Engine.Text;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
