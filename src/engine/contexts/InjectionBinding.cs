namespace Zorvanta.Engine.Contexts;

/// <summary>The object that answers a key, made at its first injection.</summary>
public sealed class InjectionBinding
{
    internal InjectionBinding(Type implementation) => Implementation = implementation;

    internal Type Implementation { get; private set; }
    internal object? Value { get; set; }

    public InjectionBinding To<T>()
    {
        Implementation = typeof(T);
        return this;
    }

    public void ToValue(object value) => Value = value;

    public void ToSingleton() { }
}
