namespace Zorvanta.Game.Billiards;

/// <summary>
/// Remembers the aims of the last seconds. A mouse that leaves the table to press a button turns the cue on its way; this finds
/// the aim from before that quick movement.
/// </summary>
sealed class AimMemory
{
    const int Steps = 240;

    /// <summary>Below this share of the speed with which it leaves the table, the mouse was still aiming.</summary>
    const float AimingPart = 0.4f;

    /// <summary>
    /// The number of steps over which the speed is averaged, because a hand moves unevenly and a slow mouse moves by whole
    /// pixels.
    /// </summary>
    const int SpeedSteps = 9;

    readonly List<(float Angle, float Way)> aims = [];

    public void Clear() => aims.Clear();

    /// <param name="way">How far the mouse moved in this step.</param>
    public void Add(float angle, float way)
    {
        if (aims.Count == Steps) aims.RemoveAt(0);
        aims.Add((angle, way));
    }

    /// <summary>
    /// Returns the aim from before the mouse left the table. Null if it didn't leave quickly, or if the aim was already recalled.
    /// </summary>
    public float? Recall()
    {
        float fastest = 0;
        for (int i = aims.Count - 1; i >= 0; i--)
        {
            fastest = Math.Max(fastest, SpeedAt(i));
            if (SpeedAt(i) > fastest * AimingPart) continue;
            // Skips the steps in which the mouse was still accelerating.
            while (i >= SpeedSteps && SpeedAt(i - SpeedSteps) < SpeedAt(i)) i--;
            float meant = aims[FindEndOfAiming(i)].Angle;
            Clear();
            return meant;
        }
        Clear();
        return null;
    }

    /// <summary>
    /// Returns the last step near this one in which the mouse was about as slow as in the slowest of the averaged steps.
    /// </summary>
    int FindEndOfAiming(int step)
    {
        float slowest = aims.Take(step + 1).TakeLast(SpeedSteps).Min(aim => aim.Way) * 1.25f + 0.1f;
        while (aims[step].Way > slowest) step--;
        while (step + 1 < aims.Count && aims[step + 1].Way <= slowest) step++;
        return step;
    }

    float SpeedAt(int step)
    {
        int first = Math.Max(0, step - SpeedSteps + 1);
        float way = 0;
        for (int i = first; i <= step; i++) way += aims[i].Way;
        return way / (step - first + 1);
    }
}
