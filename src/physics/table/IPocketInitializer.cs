/*
 * Sets up an existing pocket for its number; the caller creates it.
 */
namespace Zorvanta.Physics;

public interface IPocketInitializer
{
    void InitializePocket(IPocket pocket, int number);
}
