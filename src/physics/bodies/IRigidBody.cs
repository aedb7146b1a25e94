namespace Zorvanta.Physics;

/// <summary>Marks a body that balls bounce off.</summary>
public interface IRigidBody : IBody;
