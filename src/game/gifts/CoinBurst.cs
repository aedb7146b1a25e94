/*
 * Supplies a burst of coin particles in two steps: Create builds it switched off, for a panel to
 * place among its children, and Start switches it on and plays it from the beginning.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Coins that leap up and fall while the player has won some.</summary>
static class CoinBurst
{
    public static DisplayObject Create() => new("Coin Particles")
    {
        IsActive = false,
        Components =
        {
            new Particles
            {
                Count = 70,
                Spread = 0.5f,
                Life = 1.5f,
                Speed = 640,
                Stray = 55,
                Gravity = 900,
                PieceSize = 20,
                IsRound = true,
                Colors = [Palette.BrassLight, Palette.Brass, Palette.BrassDark],
            },
        },
    };

    public static void Start(DisplayObject particles)
    {
        particles.IsActive = true;
        // Restart lets the same object burst again for a later win. The object has to be one from
        // Create, since its particles are taken for granted.
        particles.Get<Particles>()!.Restart();
    }
}
