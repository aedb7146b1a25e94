using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Lobby;

/// <summary>Furnishes the room with the table and the cue that the player has in use.</summary>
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

    void Furnish()
    {
        Room.Table = Designs.Table;
        Balls?.Cloth = Designs.Table.Cloth;
        Cue?.Name = TablePictures.CuePrefix + Designs.Cue.Name;
    }
}
