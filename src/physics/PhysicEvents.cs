namespace Zorvanta.Physics;

public static class PhysicEvents
{
    /// <summary>After a step that leaves every ball at rest; with the collisions since they were last reset.</summary>
    public const string WORLD_SLEPT = "WORLD_SLEPT";

    /// <summary>After a step that took longer than a frame; with its duration in milliseconds.</summary>
    public const string SLOW_WORLD_STEP = "SLOW_WORLD_STEP";

    /// <summary>After a step with collisions; with their list, which the next step refills.</summary>
    public const string STEP_COLLISIONS = "STEP_COLLISIONS";
}
