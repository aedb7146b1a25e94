/*
 * Packs the major and minor numbers of two versions into one integer, and looks up a fixed base
 * number for each game.
 */
using System.Globalization;
using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

public sealed class AssetsVersionCalculator : IAssetsVersionCalculator
{
    static readonly Dictionary<string, int> GameVersions = new()
    {
        [GameZone.EightBall] = 100000,
        [GameZone.NineBall] = 110000,
        [GameZone.Carambole] = 120000,
    };

    public int GetGameVersion(string gameAlias) => GameVersions[gameAlias];

    public int Calculate(string engineVersion, string appVersion) =>
        Weigh(engineVersion, 1_000_000, 10_000) + Weigh(appVersion, 100, 1);

    static int Weigh(string version, int major, int minor)
    {
        string[] parts = version.Split('.');
        // The third number must be present but doesn't count: as an engine version, "4.1.7" gives
        // 4,010,000 while "4.1" gives 0.
        return parts.Length == 3 ? Number(parts[0]) * major + Number(parts[1]) * minor : 0;
    }

    static int Number(string part) => int.Parse(part, CultureInfo.InvariantCulture);
}
