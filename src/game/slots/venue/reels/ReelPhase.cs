/*
 * Names a Reel's phases; Resting, the default, precedes Start and follows Landing.
 */
namespace Zorvanta.Game.Slots;

public enum ReelPhase
{
    Resting,
    Starting,
    Turning,
    Landing,
}
