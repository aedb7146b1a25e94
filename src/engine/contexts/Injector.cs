using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Creates objects and fills them from a context's bindings, then from those that all contexts share. Each class has one
/// object, made at its first injection.
/// </summary>
public sealed class Injector
{
    static readonly ConcurrentDictionary<Type, Plan> Plans = new();

    readonly string owner;
    readonly Dictionary<Type, InjectionBinding> own = [];
    readonly Dictionary<Type, InjectionBinding> shared;
    readonly Injector root;

    internal Injector(string owner, Injector? root)
    {
        this.owner = owner;
        this.root = root ?? this;
        shared = root?.shared ?? [];
    }

    /// <summary>Binds a class for this context alone; a second binding replaces the first.</summary>
    public InjectionBinding Bind<T>() => own[typeof(T)] = new(typeof(T));

    /// <summary>Binds a class for all contexts.</summary>
    public void Share<T>() => Share<T, T>();

    public void Share<TKey, T>() where T : TKey => shared[typeof(TKey)] = new(typeof(T));

    /// <summary>Gives an object to all contexts.</summary>
    public void Share<T>(T value) where T : notnull => shared[typeof(T)] = new(typeof(T)) { Value = value };

    public T Get<T>() => (T)Resolve(typeof(T), typeof(Context));

    /// <summary>Creates an object that is not bound itself; <paramref name="extra"/> is injected by its own type.</summary>
    public object Create(Type type, object? extra = null)
    {
        var plan = Plans.GetOrAdd(type, Plan.Of);
        object instance = Construct(plan, extra);
        Fill(instance, plan, extra);
        return instance;
    }

    /// <summary>Fills an object that somebody else created.</summary>
    public void Inject(object instance) => Fill(instance, Plans.GetOrAdd(instance.GetType(), Plan.Of), null);

    object Resolve(Type key, Type asker)
    {
        if (!own.TryGetValue(key, out var binding) && !shared.TryGetValue(key, out binding))
        {
            throw new InvalidOperationException(
                $"[{owner}] {asker.Name} asks for {key.Name}, which is bound neither here nor in the root context.");
        }
        if (binding.Value != null) return binding.Value;
        // What all contexts share outlives the one that asks first, so it gets nothing of that context's own.
        if (this != root && !own.ContainsKey(key)) return root.Resolve(key, asker);

        var plan = Plans.GetOrAdd(binding.Implementation, Plan.Of);
        // Kept before its properties are filled, so that two may know each other.
        object instance = binding.Value = Construct(plan, null);
        try
        {
            Fill(instance, plan, null);
        }
        catch
        {
            binding.Value = null;
            throw;
        }
        return instance;
    }

    object Construct(Plan plan, object? extra)
    {
        object[] arguments = [.. plan.Parameters.Select(
            type => extra != null && type.IsInstanceOfType(extra) ? extra : Resolve(type, plan.Type))];
        return Call(() => plan.Constructor.Invoke(arguments));
    }

    void Fill(object instance, Plan plan, object? extra)
    {
        foreach (var property in plan.Properties)
        {
            var type = property.PropertyType;
            property.SetValue(instance, extra != null && type.IsInstanceOfType(extra) ? extra : Resolve(type, plan.Type));
        }
        foreach (var hook in plan.PostConstructs) Call(() => hook.Invoke(instance, null));
    }

    // An error of the called code is what the reader needs to see, not reflection's wrapping of it.
    static object Call(Func<object?> invoke)
    {
        try
        {
            return invoke()!;
        }
        catch (TargetInvocationException error) when (error.InnerException != null)
        {
            ExceptionDispatchInfo.Throw(error.InnerException);
            throw;
        }
    }

    sealed record Plan(
        Type Type, ConstructorInfo Constructor, Type[] Parameters, PropertyInfo[] Properties, MethodInfo[] PostConstructs)
    {
        const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        public static Plan Of(Type type)
        {
            var constructor = type.IsAbstract ? null : type.GetConstructors(Members).MaxBy(c => c.GetParameters().Length);
            if (constructor == null)
                throw new InvalidOperationException($"[Injector] {type.Name} can't be created: it has no constructor.");
            return new Plan(type, constructor,
                [.. constructor.GetParameters().Select(parameter => parameter.ParameterType)],
                [.. type.GetProperties(Members)
                    .Where(property => property.IsDefined(typeof(InjectAttribute)))
                    // Only the class that declares a property may reach its private setter.
                    .Select(property => property.DeclaringType!.GetProperty(property.Name, Members)!)],
                [.. BaseFirst(type).SelectMany(ancestor => ancestor.GetMethods(Members | BindingFlags.DeclaredOnly))
                    .Where(method => method.IsDefined(typeof(PostConstructAttribute), false))]);
        }

        static IEnumerable<Type> BaseFirst(Type type) => type.BaseType == null ? [type] : BaseFirst(type.BaseType).Append(type);
    }
}
