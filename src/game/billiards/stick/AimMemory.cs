namespace Zorvanta.Game.Billiards;

/// <summary>
/// The aims of the last seconds. A mouse that leaves the table for a button takes its aim along; the one that was meant is that
/// from before the quick move.
/// </summary>
sealed class AimMemory
{
    const int Steps = 240;

    /// <summary>The mouse aims at less than this part of the speed with which it leaves.</summary>
    const float AimingPart = 0.4f;

    /// <summary>Over so many steps the speed is taken: a hand falters on its way, and a slow mouse moves by whole pixels.</summary>
    const int SpeedSteps = 9;

    readonly List<(float Angle, float Way)> aims = [];

    public void Clear() => aims.Clear();

    /// <param name="way">How far the mouse moved in this step.</param>
    public void Add(float angle, float way)
    {
        if (aims.Count == Steps) aims.RemoveAt(0);
        aims.Add((angle, way));
    }

    /// <summary>The aim that was meant; none when the mouse didn't leave quickly, or was asked about already.</summary>
    public float? Recall()
    {
        float fastest = 0;
        for (int i = aims.Count - 1; i >= 0; i--)
        {
            fastest = Math.Max(fastest, SpeedAt(i));
            if (SpeedAt(i) > fastest * AimingPart) continue;
            // Back over the steps in which it only began to move.
            while (i >= SpeedSteps && SpeedAt(i - SpeedSteps) < SpeedAt(i)) i--;
            float meant = aims[FindEndOfAiming(i)].Angle;
            Clear();
            return meant;
        }
        Clear();
        return null;
    }

    /// <summary>Among the steps that make up the speed at one, and a little beyond: the last that is as slow as the slowest.</summary>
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
