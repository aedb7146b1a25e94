namespace Zorvanta.Engine.Contexts;

/// <summary>Marks a method without parameters that runs once the object's injected properties are filled.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PostConstructAttribute : Attribute;
