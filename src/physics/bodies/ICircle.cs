/*
 * Adds a radius to what moves, for balls and holes alike.
 */
namespace Zorvanta.Physics;

public interface ICircle : IDynamicBody
{
    double radius { get; set; }
}
