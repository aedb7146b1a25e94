using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The horizontal positions of a match's players side by side, in the order of their turns, and of the marks between them.
/// </summary>
static class Seating
{
    // Partners sit side by side, but the couples take turns.
    public static float[] Places(IPlayersMode mode) => (mode.IsCouples(), mode.GetNumberPlayers()) switch
    {
        (true, _) => [-392, 152, -152, 392],
        (_, 2) => [-200, 200],
        (_, 3) => [-318, 0, 318],
        _ => [-392, -131, 131, 392],
    };

    public static float[] PlacesBetween(IPlayersMode mode) => (mode.IsCouples(), mode.GetNumberPlayers()) switch
    {
        (true, _) or (_, 2) => [0],
        (_, 3) => [-160, 160],
        _ => [-262, 0, 262],
    };
}
