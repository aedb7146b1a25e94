/*
 * Takes a whole segment, though its implementation passes on only the line.
 */
namespace Zorvanta.Physics;

public interface IBallToSegmentReactor : IReactor<ISegment>, IReactionForceCalculator<ISegment>;
