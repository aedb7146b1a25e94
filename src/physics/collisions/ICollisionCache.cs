namespace Zorvanta.Physics;

/// <summary>Leaves out the cushions of the pocket table that a ball cannot reach.</summary>
public interface ICollisionCache
{
    bool ValidateSegmentInteraction(IBall body, int segmentIndex);

    /// <summary>Whether the segment's end points can be hit too.</summary>
    bool ValidateBordersInteraction(int segmentIndex);
}
