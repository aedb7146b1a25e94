using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// The pictures of the cards. Their names are those of the cards: <c>new Sprite(CardPictures.Atlas, "space-01")</c>. Each
/// consists of a drawing from the folder "collectibles" and a background that all cards of a page share.
/// </summary>
public static class CardPictures
{
    public const string Atlas = "cards";

    /// <summary>The atlas with the drawings.</summary>
    public const string Drawings = "collectibles";

    /// <summary>
    /// Followed by the name of a card. The picture shows the empty place of a card that the player doesn't own.
    /// </summary>
    public const string MissingPrefix = "missing-";

    /// <summary>The height divided by the width.</summary>
    public const float Shape = Height / Width;

    const float Width = 200, Height = 160, Corner = 12;

    /// <summary>The colour of the paper where a card is missing.</summary>
    public static readonly SKColor EmptyPlace = new(0xFFDCCBA6);

    /// <summary>Makes a drawing look like a faint print on paper.</summary>
    static readonly SKColorFilter Print = SKColorFilter.CreateColorMatrix(
    [
        0.05f, 0.1f, 0.02f, 0, 0.62f,
        0.05f, 0.11f, 0.02f, 0, 0.53f,
        0.05f, 0.1f, 0.02f, 0, 0.37f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>Creates the pictures. Called again when the drawings have changed.</summary>
    public static void AddTo(Atlases atlases)
    {
        Atlas cards = new(), drawings = atlases[Drawings];
        // Drawings of an operator may take long to paint.
        bool isDear = drawings.Cover != null;
        foreach (var card in new ProductCatalogue().Categories.SelectMany(category => category.Products).OfType<Collectible>())
        {
            string ground = $"{card.Topic}-{card.Page + 1}";
            cards.Add(card.Name, () => Create(canvas =>
            {
                drawings[ground]?.PaintOn(canvas);
                drawings[card.Name]?.PaintOn(canvas);
            }, isDear));
            cards.Add(MissingPrefix + card.Name, () => Create(canvas =>
            {
                canvas.Clear(EmptyPlace);
                using var print = new SKPaint { ColorFilter = Print };
                canvas.SaveLayer(print);
                drawings[card.Name]?.PaintOn(canvas);
                canvas.Restore();
            }, isDear));
        }
        atlases[Atlas].Cover = cards;
    }

    /// <summary>Paints cards in the background before they are shown.</summary>
    /// <param name="names">The names of the pictures.</param>
    /// <param name="width">The width in pixels.</param>
    public static void Prepare(Atlases atlases, IEnumerable<string> names, float width)
    {
        var atlas = atlases[Atlas];
        string[] soon = [.. names];
        Task.Run(() =>
        {
            foreach (string name in soon) atlas[name]!.Prepare(new(width, width * Shape));
        });
    }

    static Picture Create(Action<SKCanvas> paint, bool isDear) => new(Width, Height, canvas =>
    {
        using var edge = new SKRoundRect(new SKRect(0, 0, Width, Height), Corner);
        canvas.ClipRoundRect(edge, antialias: true);
        paint(canvas);
    })
    { IsDear = isDear };
}
