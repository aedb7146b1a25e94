/*
 * Sets up an existing surface according to the number it is given.
 */
namespace Zorvanta.Physics;

public interface ISurfaceInitializer
{
    void InitializeSurface(IPoolSurface poolSurface, int number);
}
