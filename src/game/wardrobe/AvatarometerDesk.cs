using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The parts of the avatar editor, laid out for one screen width.</summary>
sealed record AvatarometerDesk(float Width, DisplayObject Object)
{
    public required AvatarDisplayView Portrait { get; init; }
    public required CategoryList Categories { get; init; }
    public required PieceGrid Pieces { get; init; }

    /// <summary>Shown when the list of pieces is empty.</summary>
    public required DisplayObject NoPieces { get; init; }
    public required ColorStrip Colors { get; init; }
    public required MoveButtons Moves { get; init; }
    public required DisplayObject Save { get; init; }
    public required DisplayObject Surprise { get; init; }
    public required DisplayObject Undo { get; init; }
    public required DisplayObject Restore { get; init; }
}
