namespace Zorvanta.Engine.Contexts;

/// <summary>What a key is answered with: a new object each time, one object for all, or a given object.</summary>
public sealed class InjectionBinding
{
    readonly Action<InjectionBinding> share;

    internal InjectionBinding(Type key, Action<InjectionBinding> share)
    {
        Implementation = key;
        this.share = share;
    }

    internal Type Implementation { get; private set; }
    internal bool IsSingleton { get; private set; }
    internal object? Value { get; set; }

    public InjectionBinding To<T>() => To(typeof(T));

    public InjectionBinding To(Type implementation)
    {
        Implementation = implementation;
        return this;
    }

    public InjectionBinding ToValue(object value)
    {
        Value = value;
        return this;
    }

    /// <summary>One instance, made at its first injection.</summary>
    public InjectionBinding ToSingleton()
    {
        IsSingleton = true;
        return this;
    }

    /// <summary>Makes the binding visible in every context.</summary>
    public InjectionBinding CrossContext()
    {
        share(this);
        return this;
    }
}
