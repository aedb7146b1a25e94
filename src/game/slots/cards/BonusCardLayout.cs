/*
 * Builds a single bonus card and, separately, the contents of its face. Build makes the card with
 * a back and an empty front and gives its moving parts to a BonusCardView, which is also what the
 * click handler receives. BuildFace is separate because the prize is known only after the player
 * has chosen a card.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

static class BonusCardLayout
{
    /// <summary>
    /// BonusCardContainerLayout derives the spacing of the grid from this size, so a change moves
    /// all the cards.
    /// </summary>
    public const float Width = 144, Height = 164;

    /// <summary>The largest size of the picture on a face.</summary>
    public static readonly SKSize Picture = new(124, 92);

    public static DisplayObject Build(Action<BonusCardView> clicked)
    {
        var back = new DisplayObject("Back")
        {
            Components = { Side(new(0xFF8F2A34), new(0xFF541420), Palette.BrassLight) },
            Children = { new("Pattern") { Components = { new Sprite("mini-slots", "card-back") } } },
        };
        var front = new DisplayObject("Front") { Components = { Side(new(0xFFFFFBF0), new(0xFFEBD9B4), Palette.Brass) } };
        var shine = new DisplayObject("Shine")
        {
            Components = { new LampGlow { Width = 330, Height = 350, Color = Palette.BrassLight } },
        };
        SKColor[] gold = [Palette.BrassLight, Palette.Brass, Palette.Ivory];
        var sparks = new DisplayObject("Sparks")
        {
            Components = { new Particles { Count = 60, Speed = 380, Life = 1.4f, PieceSize = 6, Colors = gold } },
        };
        // Only the back and the front belong to the body. The shine and the sparks are its
        // siblings, so they don't turn with it.
        var body = new DisplayObject("Body").With(back, front);
        var view = new BonusCardView { Body = body, Back = back, Front = front, Shine = shine, Sparks = sparks };
        // The card's place takes the clicks, because the body gets thin while it turns.
        return new DisplayObject("Card")
        {
            Components =
            {
                new TouchArea { Size = new(Width, Height), Clicked = () => clicked(view) },
                new Panel(),
                view,
            },
            Children = { shine, body, sparks },
        };
    }

    /// <summary>
    /// A picture of the full height of 92 reaches from 72 down to -20. That leaves 10 to the card's
    /// upper edge at 82 and keeps clear of the title at -38.
    /// </summary>
    public static DisplayObject BuildFace(BonusCardFace face) => new DisplayObject("Face").With(
        new DisplayObject("Picture") { Y = 26 }.With(face.CreatePicture()),
        Texts.Line(() => face.Title, Typography.Caption, Palette.Walnut, Width - 16).At(0, -38),
        Texts.Line(() => face.Description, Typography.Small, Palette.Ink, Width - 16).At(0, -60));

    /// <summary>
    /// Both sides share this frame, so they have the same outline and differ only in colour.
    /// </summary>
    static Frame Side(SKColor top, SKColor bottom, SKColor border) => new(Width, Height, Measures.RoundSmall)
    {
        Color = top,
        BottomColor = bottom,
        BorderColor = border,
        BorderWidth = 3,
        ShadowColor = Palette.Shadow,
        ShadowSize = 10,
    };
}
