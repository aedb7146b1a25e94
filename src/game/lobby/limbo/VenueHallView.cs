using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The chosen venue's room over the whole screen, whatever its shape.</summary>
/// <param name="picture">On the same object.</param>
public sealed class VenueHallView(Sprite picture) : View, IFrameUpdated
{
    [Inject] public LimboSession LimboSession { get; set; } = null!;

    [PostConstruct]
    public void Init() => picture.Name = VenueAtlas.HallOf(LimboSession.Venue.Name);

    void IFrameUpdated.OnFrame(float seconds)
    {
        var size = SizeOn(Stage.Screen, Stage.Atlases.Find(picture.Atlas, picture.Name)!);
        (picture.Width, picture.Height) = (size.Width, size.Height);
    }

    /// <summary>Paints the room beside the game, before the player sees it.</summary>
    public static void Prepare(Stage stage, string venue)
    {
        var (screen, hall) = (stage.Screen, stage.Atlases.Find(VenueAtlas.Name, VenueAtlas.HallOf(venue))!);
        var size = SizeOn(screen, hall);
        Task.Run(() => hall.Prepare(new(size.Width / screen.UnitsPerPixel, size.Height / screen.UnitsPerPixel)));
    }

    static SKSize SizeOn(ScreenSize screen, Picture hall)
    {
        float scale = Math.Max(screen.UnitWidth / hall.Width, screen.UnitHeight / hall.Height);
        return new(hall.Width * scale, hall.Height * scale);
    }
}
