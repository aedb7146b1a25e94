/*
 * Describes a cushion as a numbered, typed segment that can be exchanged.
 */
namespace Zorvanta.Physics;

public interface ICushion
{
    string type { get; set; }
    int number { get; set; }
    ISegment Segment { get; set; }
}
