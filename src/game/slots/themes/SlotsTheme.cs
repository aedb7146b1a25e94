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
/// The look and sound of a slot venue. All venues play alike, so a new one needs only a theme and a folder of pictures, named
/// "slots-" and the venue's name.
/// </summary>
/// <param name="Name">The venue's name on the server.</param>
/// <param name="Symbols">
/// The pictures on the reels: eight ordinary symbols of rising value, jackpot, bonus, scatter, wild, and the three symbols of the
/// venue bonus.
/// </param>
/// <param name="PaintRoom">
/// Paints the background, in UI units from the middle of the upper edge. Called from several threads at once.
/// </param>
/// <param name="Compose">Composes the music, which is played in a loop.</param>
public sealed record SlotsTheme(
    string Name, IReadOnlyList<string> Symbols, Action<SKCanvas, SKSize> PaintRoom, Func<Clip> Compose)
{
    internal const float MusicVolume = 0.2f;

    /// <summary>The width of the miniature divided by its height.</summary>
    public const float MiniatureShape = 1.08f;

    readonly Lazy<SKImage> miniature = new(() => PaintMiniature(PaintRoom));

    /// <summary>The colour of numbers, highlighted lines and the jackpot.</summary>
    public required SKColor Light { get; init; }

    /// <summary>The colours of the cabinet around the reels.</summary>
    public required (SKColor Top, SKColor Bottom) Cabinet { get; init; }

    /// <summary>The colours behind the symbols, in the middle of a reel and at both ends.</summary>
    public required (SKColor Middle, SKColor End) Reel { get; init; }

    /// <summary>Creates the bar that the bonus symbols fill.</summary>
    public Func<SlotsTheme, SlotsBonusBarView> BonusBar { get; init; } = theme => new SlotsBonusBarView(theme);

    /// <summary>A small picture of the room.</summary>
    public SKImage Miniature => miniature.Value;

    /// <summary>The venue's name in the player's language.</summary>
    public string Title => Trans.Get($"Slots/venue_{Name}");

    public string Atlas => "slots-" + Name;

    /// <summary>Whether the player chooses the number of pay lines. Otherwise all of them are played.</summary>
    public bool ChoosesLines { get; init; }

    public Sprite Symbol(SlotsSymbol symbol, float size) => new(Atlas, SymbolName(symbol)) { Width = size, Height = size };

    /// <summary>The name of a symbol's picture, for sprites that change their symbol.</summary>
    public string SymbolName(SlotsSymbol symbol) => Symbols[(int)symbol - 1];

    /// <summary>Creates the background of the scene and its music.</summary>
    public DisplayObject CreateRoom() =>
        new("Room") { Components = { new SlotsRoom(Atlas, PaintRoom), new MusicView(Name, Compose, MusicVolume) } };

    /// <summary>Starts to paint the room and to load the symbols before the player gets there.</summary>
    public void Prepare(Stage stage)
    {
        SlotsRoom.Prepare(stage, Atlas, PaintRoom);
        var atlas = stage.Atlases[Atlas];
        Task.Run(() =>
        {
            foreach (string symbol in Symbols) _ = atlas[symbol];
        });
    }

    /// <summary>
    /// Creates the front of the machine around a window of this size, with its middle at 0. The reels are drawn over it.
    /// </summary>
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
