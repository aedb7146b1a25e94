/*
 * Copies the active designs to the room's widgets, once after injection and again when the
 * products change.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Lobby;

/// <summary>Shows the player's own table and cue in the room.</summary>
public sealed class RoomView : View
{
    [Inject] public ActiveDesigns Designs { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;

    public required RoomPicture Room { get; init; }
    public BallsAtHome? Balls { get; init; }
    public Sprite? Cue { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Products.Changed, Furnish);
        Furnish();
    }

    /// <summary>
    /// Can be called repeatedly, since it only overwrites the designs. Balls and Cue are optional
    /// and are skipped when null.
    /// </summary>
    void Furnish()
    {
        Room.Table = Designs.Table;
        Balls?.Cloth = Designs.Table.Cloth;
        Cue?.Name = TablePictures.CuePrefix + Designs.Cue.Name;
    }
}
