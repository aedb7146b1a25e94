using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// What a slot venue has of its own. All venues play alike, so a new one is one of these and its pictures, in the folder
/// "slots-" with its name.
/// </summary>
/// <param name="Name">As the server knows it.</param>
/// <param name="Symbols">
/// The pictures on the reels: eight ordinary symbols of rising value, jackpot, bonus, scatter, wild, and the three of the
/// venue's bonus.
/// </param>
/// <param name="PaintRoom">
/// Paints what is behind the machine, in UI units from the middle of the upper edge; it is called from several threads at once.
/// </param>
/// <param name="Compose">Writes the music, which goes round for ever.</param>
public sealed record SlotsTheme(
    string Name, IReadOnlyList<string> Symbols, Action<SKCanvas, SKSize> PaintRoom, Func<Clip> Compose)
{
    internal const float MusicVolume = 0.2f;

    /// <summary>Width for a height of 1.</summary>
    public const float MiniatureShape = 1.08f;

    readonly Lazy<SKImage> miniature = new(() => PaintMiniature(PaintRoom));

    /// <summary>What shines here: numbers, lit lines, the jackpot.</summary>
    public required SKColor Light { get; init; }

    /// <summary>The cabinet around the reels, from above to below.</summary>
    public required (SKColor Top, SKColor Bottom) Cabinet { get; init; }

    /// <summary>Behind the symbols, in the middle of a reel and at its ends.</summary>
    public required (SKColor Middle, SKColor End) Reel { get; init; }

    /// <summary>Makes the bar that the bonus symbols fill.</summary>
    public Func<SlotsTheme, SlotsBonusBarView> BonusBar { get; init; } = theme => new SlotsBonusBarView(theme);

    /// <summary>The room, small.</summary>
    public SKImage Miniature => miniature.Value;

    /// <summary>The venue's name for the player.</summary>
    public string Title => Trans.Get($"Slots/venue_{Name}");

    public string Atlas => "slots-" + Name;

    /// <summary>In most venues all lines are played; in others the player chooses how many.</summary>
    public bool ChoosesLines { get; init; }

    public Sprite Symbol(SlotsSymbol symbol, float size) => new(Atlas, SymbolName(symbol)) { Width = size, Height = size };

    /// <summary>For a sprite that changes its symbol.</summary>
    public string SymbolName(SlotsSymbol symbol) => Symbols[(int)symbol - 1];

    /// <summary>What is behind the whole scene, and heard in it.</summary>
    public DisplayObject CreateRoom() =>
        new("Room") { Components = { new SlotsRoom(Atlas, PaintRoom), new MusicView(Name, Compose, MusicVolume) } };

    /// <summary>Begins to paint the room and to read the symbols while the player is on his way there.</summary>
    public void Prepare(Stage stage)
    {
        SlotsRoom.Prepare(stage, Atlas, PaintRoom);
        var atlas = stage.Atlases[Atlas];
        Task.Run(() =>
        {
            foreach (string symbol in Symbols) _ = atlas[symbol];
        });
    }

    /// <summary>The machine's front around a window of this size, in whose middle it stands; the reels turn before it.</summary>
    public DisplayObject CreateCabinet(float width, float height, int reels = 5) =>
        new("Cabinet") { Components = { new Sprite { Picture = new SlotsCabinet(this, width, height, reels).ToPicture() } } };

    static SKImage PaintMiniature(Action<SKCanvas, SKSize> paintRoom)
    {
        const float height = 768, scale = 0.6f;
        return Photograph.Take(new SKImageInfo((int)(height * MiniatureShape * scale), (int)(height * scale)), canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(height * MiniatureShape / 2, 0);
            paintRoom(canvas, new(height * MiniatureShape, height));
        });
    }
}
