namespace Zorvanta.Engine.Contexts;

/// <summary>Marks a property that the context fills when it creates the object.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute;
