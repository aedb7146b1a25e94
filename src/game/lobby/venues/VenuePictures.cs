using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Paints the pictures of the venues for the <see cref="VenueAtlas"/>.</summary>
public static class VenuePictures
{
    /// <summary>The size of a painted room. It has the proportions of the widest screens.</summary>
    static readonly SKSizeI Painted = new(1536, 640);

    static readonly SKSize Room = new(500, 300);

    const float IconSize = 64, RoomCorner = 15;

    // Painting a room is expensive, and it is shown at many sizes. So all its pictures come from one painting.
    static readonly ConcurrentDictionary<(string Venue, string Zone), Lazy<SKImage>> Paintings = [];

    /// <summary>Creates a small round picture with a ring, for lists. Null for a venue that no longer exists.</summary>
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
        // After a change of the game, the paintings of the one before are no longer needed.
        foreach (var other in Paintings.Keys.Where(key => key.Zone != zone)) Paintings.TryRemove(other, out _);
        foreach (var room in VenueRoom.All)
        {
            var painting = Paintings.GetOrAdd((room.Name, zone), _ => Paint(room, zone));
            Add(VenueAtlas.RoomOf(room.Name), Room, new(0, 0, Room.Width, Room.Height));
            Add(VenueAtlas.HallOf(room.Name), Painted, new(0, 0, Painted.Width, Painted.Height));
            // The icon shows the lamp and the table.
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

    /// <param name="box">The area that the middle of the room fills in the picture. It may be larger than the picture.</param>
    static void Draw(SKCanvas canvas, SKImage painting, SKSize size, SKRect box)
    {
        // The picture for the whole screen needs no rounded corners.
        float corner = size.Width == size.Height ? size.Width / 2 : size == Room ? RoomCorner : 0;
        if (corner > 0)
            canvas.ClipRoundRect(new SKRoundRect(new(1, 1, size.Width - 1, size.Height - 1), corner), antialias: true);
        float width = box.Height * Painted.Width / Painted.Height;
        canvas.DrawImage(painting, SKRect.Create(box.MidX - width / 2, box.Top, width, box.Height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
