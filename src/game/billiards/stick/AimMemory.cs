namespace Zorvanta.Game.Billiards;

/// <summary>
/// The aims of the last seconds. A mouse that leaves the table for a button takes its aim along; the one that was meant is that
/// from before the quick move.
/// </summary>
sealed class AimMemory
{
    const int Steps = 180;

    /// <summary>The mouse aims at less than this part of the speed with which it leaves.</summary>
    const float AimingPart = 0.25f;

    /// <summary>Over so many steps the speed is taken: a hand falters on its way, too.</summary>
    const int SpeedSteps = 6;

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
            fastest = Math.Max(fastest, aims[i].Way);
            if (SpeedAt(i) > fastest * AimingPart) continue;
            // Back over the steps in which it only began to move.
            while (i > 0 && aims[i - 1].Way < aims[i].Way) i--;
            float meant = aims[i].Angle;
            Clear();
            return meant;
        }
        Clear();
        return null;
    }

    float SpeedAt(int step)
    {
        int first = Math.Max(0, step - SpeedSteps + 1);
        float way = 0;
        for (int i = first; i <= step; i++) way += aims[i].Way;
        return way / (step - first + 1);
    }
}
