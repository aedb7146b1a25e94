using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// The pictures of the cards, under the cards' names: <c>new Sprite(CardPictures.Atlas, "space-01")</c>. What each shows is
/// drawn in the folder "collectibles", and so is the scene that the cards of a page share.
/// </summary>
public static class CardPictures
{
    public const string Atlas = "cards";

    /// <summary>What they are made of.</summary>
    public const string Drawings = "collectibles";

    /// <summary>Before the name of a card that the player lacks: the print on its empty place.</summary>
    public const string MissingPrefix = "missing-";

    /// <summary>The height of a card of width 1.</summary>
    public const float Shape = Height / Width;

    const float Width = 200, Height = 160, Corner = 12;

    /// <summary>The paper where a card is missing.</summary>
    public static readonly SKColor EmptyPlace = new(0xFFDCCBA6);

    /// <summary>Turns a drawing into a faint print on paper.</summary>
    static readonly SKColorFilter Print = SKColorFilter.CreateColorMatrix(
    [
        0.05f, 0.1f, 0.02f, 0, 0.62f,
        0.05f, 0.11f, 0.02f, 0, 0.53f,
        0.05f, 0.1f, 0.02f, 0, 0.37f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>Makes them; again when the drawings have changed.</summary>
    public static void AddTo(Atlases atlases)
    {
        Atlas cards = new(), drawings = atlases[Drawings];
        // Nobody knows how long a house's drawings take.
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

    /// <summary>Paints cards that will soon be shown, beside the game.</summary>
    /// <param name="names">Those of the pictures.</param>
    /// <param name="width">In pixels.</param>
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
