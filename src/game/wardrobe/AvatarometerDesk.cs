using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;

namespace Zorvanta.Game.Wardrobe;

/// <summary>What stands on the editor's desk, laid out for one width of the screen.</summary>
sealed record AvatarometerDesk(float Width, DisplayObject Object)
{
    public required AvatarDisplayView Portrait { get; init; }
    public required CategoryList Categories { get; init; }
    public required PieceGrid Pieces { get; init; }

    /// <summary>In place of the pieces when there are none.</summary>
    public required DisplayObject NoPieces { get; init; }
    public required ColorStrip Colors { get; init; }
    public required MoveButtons Moves { get; init; }
    public required DisplayObject Save { get; init; }
    public required DisplayObject Surprise { get; init; }
    public required DisplayObject Undo { get; init; }
    public required DisplayObject Restore { get; init; }
}
