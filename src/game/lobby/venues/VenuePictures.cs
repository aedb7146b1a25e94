using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Paints the venues' pictures, which stand in the <see cref="VenueAtlas"/>.</summary>
public static class VenuePictures
{
    /// <summary>As wide as the widest screens are for their height.</summary>
    static readonly SKSizeI Painted = new(1536, 640);

    static readonly SKSize Room = new(500, 300);

    const float IconSize = 64, RoomCorner = 15;

    // A room is dear to paint and shown at many sizes, so all its pictures come from one painting.
    static readonly ConcurrentDictionary<(string Venue, string Zone), Lazy<SKImage>> Paintings = [];

    /// <summary>A small round one for lists, with a ring; nothing for a venue that there is no more.</summary>
    public static DisplayObject? CreateIcon(string venue, float size) => VenueRoom.All.All(room => room.Name != venue) ? null
        : new("Venue")
        {
            Components =
            {
                new Frame(size + 4, size + 4, size / 2 + 2)
                {
                    Color = Palette.Brass,
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 6,
                },
            },
            Children =
            {
                new("Picture") { Components = { new Sprite(VenueAtlas.Name, IconOf(venue)) { Width = size, Height = size } } },
            },
        };

    static string IconOf(string venue) => $"venue-icon-{VenueRoom.All.TakeWhile(room => room.Name != venue).Count() + 1}";

    /// <param name="zone">The game kind that is played there.</param>
    public static void AddTo(Atlas atlas, string zone)
    {
        // Whoever changes the game needs those of the one before no more.
        foreach (var other in Paintings.Keys.Where(key => key.Zone != zone)) Paintings.TryRemove(other, out _);
        foreach (var room in VenueRoom.All)
        {
            var painting = Paintings.GetOrAdd((room.Name, zone), _ => Paint(room, zone));
            Add(VenueAtlas.RoomOf(room.Name), Room, new(0, 0, Room.Width, Room.Height));
            Add(VenueAtlas.HallOf(room.Name), Painted, new(0, 0, Painted.Width, Painted.Height));
            // The lamp and the table.
            Add(IconOf(room.Name), new(IconSize, IconSize),
                new(-0.32f * IconSize, -0.2f * IconSize, 1.32f * IconSize, 1.16f * IconSize));

            void Add(string name, SKSize size, SKRect box) =>
                atlas.Add(name, () =>
                    new Picture(size.Width, size.Height, canvas => Draw(canvas, painting.Value, size, box))
                    {
                        IsDear = true,
                    });
        }
    }

    static Lazy<SKImage> Paint(VenueRoom room, string zone) => new(() => Photograph.Take(
        new SKImageInfo(Painted.Width, Painted.Height), canvas => VenueRoomPainter.Paint(canvas, room, zone, Painted)));

    /// <param name="box">What the room's middle fills.</param>
    static void Draw(SKCanvas canvas, SKImage painting, SKSize size, SKRect box)
    {
        // The whole hall reaches beyond the screen.
        float corner = size.Width == size.Height ? size.Width / 2 : size == Room ? RoomCorner : 0;
        if (corner > 0)
            canvas.ClipRoundRect(new SKRoundRect(new(1, 1, size.Width - 1, size.Height - 1), corner), antialias: true);
        float width = box.Height * Painted.Width / Painted.Height;
        canvas.DrawImage(painting, SKRect.Create(box.MidX - width / 2, box.Top, width, box.Height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
