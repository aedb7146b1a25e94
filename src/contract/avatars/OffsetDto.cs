namespace Zorvanta.Contract.Avatars;

/// <summary>How far a component was moved, in steps of the avatar editor; y points upwards.</summary>
public sealed class OffsetDto
{
    public double x { get; set; }
    public double y { get; set; }
}
