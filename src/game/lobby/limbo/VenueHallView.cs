using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Fills the whole screen with the room of the chosen venue.</summary>
/// <param name="picture">The sprite on the same object.</param>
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

    /// <summary>Paints the room on another thread, before it is shown.</summary>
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
