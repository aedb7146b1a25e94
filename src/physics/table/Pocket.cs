namespace Zorvanta.Physics;

public sealed class Pocket(IHole hole) : IPocket
{
    public int number { get; set; }
    public IHole hole { get; set; } = hole;
}
