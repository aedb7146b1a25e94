using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>Creates the picture of a card, or of its empty place if the player doesn't own it.</summary>
static class CardFace
{
    /// <summary>Seconds until the picture of a new card appears.</summary>
    const float RevealAt = 0.9f, RevealTime = 1;

    public static string PictureOf(Collectible card, int stock) =>
        stock > 0 ? card.Name : CardPictures.MissingPrefix + card.Name;

    /// <param name="hasCome">
    /// Whether the card has just been won or bought. The first copy then fades in over its empty place.
    /// </param>
    public static DisplayObject Create(Collectible card, float width, int stock, bool hasCome = false)
    {
        var face = new DisplayObject("Card").With(Picture(PictureOf(card, stock)));
        if (!hasCome) return face;
        if (stock == 1) face.With(Picture(CardPictures.MissingPrefix + card.Name).With(new Vanishing()));
        return face.With(new DisplayObject("Sparks")
        {
            Components =
            {
                new Particles
                {
                    Width = width,
                    Height = width * CardPictures.Shape,
                    Count = 60,
                    Life = 1.4f,
                    Spread = 1,
                    Speed = 240,
                    Gravity = 160,
                    PieceSize = 8,
                    Colors = [Palette.BrassLight, Palette.Brass, Palette.Ivory],
                },
            },
        });

        DisplayObject Picture(string name) => new("Picture")
        {
            Components =
            {
                new Sprite(CardPictures.Atlas, name) { Width = width, Height = width * CardPictures.Shape },
            },
        };
    }

    sealed class Vanishing : Component
    {
        protected override void OnCreated() => Object.FadeTo(0, RevealTime).Delay = RevealAt;
    }
}
