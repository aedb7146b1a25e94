using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Lobby;

/// <summary>The chosen venue's room over the whole screen, whatever its shape.</summary>
/// <param name="picture">On the same object.</param>
public sealed class VenueHallView(Sprite picture) : View, IFrameUpdated
{
    [Inject] public LimboSession LimboSession { get; set; } = null!;

    [PostConstruct]
    public void Init() => picture.Name = VenuePictures.HallOf(LimboSession.Venue.Name);

    void IFrameUpdated.OnFrame(float seconds)
    {
        var screen = Stage.Screen;
        var natural = Stage.Atlases.Find(picture.Atlas, picture.Name)!;
        float scale = Math.Max(screen.UnitWidth / natural.Width, screen.UnitHeight / natural.Height);
        (picture.Width, picture.Height) = (natural.Width * scale, natural.Height * scale);
    }
}
