namespace Zorvanta.Game.Slots;

enum ReelPhase
{
    Resting,
    Starting,
    Turning,
    Landing,
}
