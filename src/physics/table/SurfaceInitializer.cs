/*
 * Fills in a PoolSurface from the end points of two guides: its corners are the guides' ends, all
 * moved by one pocket diameter along the first guide, and its force runs along that same side with
 * the configured acceleration as its length.
 */
namespace Zorvanta.Physics;

/// <summary>One slope under each pocket, between its two guides, that brings fallen balls back under the table.</summary>
public sealed class SurfaceInitializer(PoolTableConfig tableConfig, ICushionInitializer cuchionInitializer)
{
    public void InitializeSurface(PoolSurface poolSurface, int number)
    {
        poolSurface.number = number;
        // Surface 0 lies between guides 1 and 2, surface 5 between guides 11 and 12.
        var first = cuchionInitializer.GetUnderCushionPointsByNumber(2 * number + 1)!;
        var second = cuchionInitializer.GetUnderCushionPointsByNumber(2 * number + 2)!;
        var towardsPocket = first[1].Distance(first[0]).Unit();
        towardsPocket.Dot(2 * tableConfig.pocketRadius);

        var surface = poolSurface.Surface;
        surface.P1 = Shifted(first[0]);
        surface.P2 = Shifted(first[1]);
        surface.P3 = Shifted(second[1]);
        surface.P4 = Shifted(second[0]);
        surface.DecreaseLayers();
        surface.force = surface.P1.Distance(surface.P2).Unit();
        surface.force.Dot(tableConfig.underSurfaceAccelerarion);

        Vec2 Shifted(Vec2 point)
        {
            var shifted = point.Clone();
            shifted.Add(towardsPocket);
            return shifted;
        }
    }
}
