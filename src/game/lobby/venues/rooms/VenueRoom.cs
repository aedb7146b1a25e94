using SkiaSharp;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Equipment;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>The look of a venue's room. The cheapest venue is a corner bar, the most expensive one a great hall.</summary>
/// <param name="Name">The name of the venue.</param>
/// <param name="Light">The colour of the lamps.</param>
/// <param name="Table">The name of the table's design.</param>
/// <param name="Decorate">Paints the objects on the wall and in front of it, in centimetres at the distance of the wall.</param>
public sealed record VenueRoom(string Name, SKColor Light, string Table, Material Wall, Material Floor, Action<SKCanvas> Decorate)
{
    /// <summary>The boards along the foot of the wall, up to the height of a table.</summary>
    public Material? Panelling { get; init; }

    /// <summary>The colour of the carpet under the table.</summary>
    public SKColor? Carpet { get; init; }

    public LampShape Lamp { get; init; }
    public SKColor Shade { get; init; } = Hex(0x1E4D3A);

    public static readonly IReadOnlyList<VenueRoom> All =
    [
        new(PassportVenue.NAME, Hex(0xFFC37A), "bclassicgreen",
            new(MaterialKind.Concrete, Hex(0x7A3F2C), Hex(0x8E4E36), Hex(0x5A2C20)),
            new(MaterialKind.Planks, Hex(0x6A4A30), Hex(0x8A6340), Hex(0x3A2414)), CornerBar.Paint)
        {
            Panelling = new(MaterialKind.Planks, Hex(0x3C2517), Hex(0x54351F), Hex(0x1E110A)), Shade = Hex(0x2F6B4B),
        },
        new(TuristVenue.NAME, Hex(0xFFE0A8), "bclassicblue",
            new(MaterialKind.Lacquer, Hex(0x6FA3AE), Hex(0x86B7BF), default),
            new(MaterialKind.Planks, Hex(0xA88458), Hex(0xC29F70), Hex(0x6E5234)), BoatHouse.Paint)
        {
            Panelling = new(MaterialKind.Lacquer, Hex(0xE4DDCB), Hex(0xD4CBB6), default), Shade = Hex(0xE9E2D2),
        },
        new(PriorityVenue.NAME, Hex(0xFFD08A), "borientnights",
            new(MaterialKind.Wood, Hex(0x4A2A18), Hex(0x613A22), Hex(0x241209)),
            new(MaterialKind.Wood, Hex(0x4E2F1C), Hex(0x6A4228), Hex(0x2A170C)), Library.Paint)
        {
            Carpet = Hex(0x6E1F28), Lamp = LampShape.Glass, Shade = Hex(0x1F7A50),
        },
        new(BusinessVenue.NAME, Hex(0xBFD8FF), "belegant",
            new(MaterialKind.Lacquer, Hex(0x161B2A), Hex(0x1D2436), default),
            new(MaterialKind.Marble, Hex(0x20242E), Hex(0x2C313D), Hex(0x6A7488)), SkyLounge.Paint)
        {
            Lamp = LampShape.Tube, Shade = Hex(0xC8A25A),
        },
        new(LuxuryVenue.NAME, Hex(0xFFDC9A), "bmarble",
            new(MaterialKind.Wallpaper, Hex(0x6A1626), Hex(0x7E1E30), Hex(0xD8A85A)),
            new(MaterialKind.Marble, Hex(0xD8CDBA), Hex(0xC4B69E), Hex(0x8A7454)), GreatHall.Paint)
        {
            Panelling = new(MaterialKind.Lacquer, Hex(0xE8DCC4), Hex(0xD8C8A8), default),
            Carpet = Hex(0x7C1A2C), Lamp = LampShape.Chandelier, Shade = Hex(0xE0B45C),
        },
    ];
}
