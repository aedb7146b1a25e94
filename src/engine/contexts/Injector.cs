using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Creates objects and fills them from a context's bindings, then from the bindings that all contexts share.
/// </summary>
public sealed class Injector
{
    static readonly ConcurrentDictionary<Type, Plan> Plans = new();

    readonly string owner;
    readonly Dictionary<(Type, string?), InjectionBinding> bindings = [];
    readonly Dictionary<(Type, string?), InjectionBinding> shared;
    readonly Injector root;

    internal Injector(string owner, Injector? root)
    {
        this.owner = owner;
        this.root = root ?? this;
        shared = root?.shared ?? [];
    }

    /// <summary>Starts a binding; a second binding of the same key replaces the first.</summary>
    public InjectionBinding Bind<T>(string? name = null) => Bind(typeof(T), name);

    public InjectionBinding Bind(Type key, string? name = null) =>
        bindings[(key, name)] = new InjectionBinding(key, binding =>
        {
            bindings.Remove((key, name));
            shared[(key, name)] = binding;
        });

    /// <summary>Binds one object for all contexts, made at its first injection.</summary>
    public void Share<TKey, T>() where T : TKey => Bind<TKey>().To<T>().ToSingleton().CrossContext();

    public void Share<T>() => Share<T, T>();

    /// <summary>Gives an object to all contexts.</summary>
    public void Share<T>(T value) where T : notnull => Bind<T>().ToValue(value).CrossContext();

    public T Get<T>(string? name = null) => (T)Resolve(typeof(T), name, typeof(Context));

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

    InjectionBinding? Find(Type key, string? name) =>
        bindings.GetValueOrDefault((key, name)) ?? shared.GetValueOrDefault((key, name));

    object Resolve(Type key, string? name, Type asker)
    {
        var binding = Find(key, name) ?? throw new InvalidOperationException(
            $"[{owner}] {asker.Name} asks for {key.Name}{(name == null ? "" : $" \"{name}\"")}, "
            + "which is bound neither here nor in the root context.");
        if (binding.Value != null) return binding.Value;
        // What all contexts share outlives the one that asks first, so it gets nothing of that context's own.
        if (binding.IsSingleton && this != root && !bindings.ContainsKey((key, name))) return root.Resolve(key, name, asker);

        var plan = Plans.GetOrAdd(binding.Implementation, Plan.Of);
        object instance = Construct(plan, null);
        // Kept before its properties are filled, so that two singletons may know each other.
        if (binding.IsSingleton) binding.Value = instance;
        try
        {
            Fill(instance, plan, null);
        }
        catch when (binding.IsSingleton)
        {
            binding.Value = null;
            throw;
        }
        return instance;
    }

    object Construct(Plan plan, object? extra)
    {
        object[]? arguments = plan.Parameters.Length == 0 ? null : new object[plan.Parameters.Length];
        for (int i = 0; i < plan.Parameters.Length; i++)
        {
            var (type, name) = plan.Parameters[i];
            arguments![i] = extra != null && type.IsInstanceOfType(extra) ? extra : Resolve(type, name, plan.Type);
        }
        return Call(() => plan.Constructor.Invoke(arguments));
    }

    void Fill(object instance, Plan plan, object? extra)
    {
        foreach (var (property, name) in plan.Properties)
        {
            var type = property.PropertyType;
            property.SetValue(instance, extra != null && type.IsInstanceOfType(extra) ? extra : Resolve(type, name, plan.Type));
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

    sealed record Plan(Type Type, ConstructorInfo Constructor, (Type, string?)[] Parameters,
        (PropertyInfo, string?)[] Properties, MethodInfo[] PostConstructs)
    {
        const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        public static Plan Of(Type type)
        {
            var constructor = type.IsAbstract ? null : type.GetConstructors(Members).MaxBy(c => c.GetParameters().Length);
            if (constructor == null)
                throw new InvalidOperationException($"[Injector] {type.Name} can't be created: it has no constructor.");
            return new Plan(type, constructor,
                [.. constructor.GetParameters().Select(p => (p.ParameterType, (string?)null))],
                [.. type.GetProperties(Members)
                    .Where(p => p.IsDefined(typeof(InjectAttribute)))
                    .Select(
                        p => (p.DeclaringType!.GetProperty(p.Name, Members)!, p.GetCustomAttribute<InjectAttribute>()!.Name))],
                [.. BaseFirst(type).SelectMany(t => t.GetMethods(Members | BindingFlags.DeclaredOnly))
                    .Where(m => m.IsDefined(typeof(PostConstructAttribute), false))]);
        }

        static IEnumerable<Type> BaseFirst(Type type)
        {
            if (type.BaseType != null)
                foreach (var ancestor in BaseFirst(type.BaseType)) yield return ancestor;
            yield return type;
        }
    }
}
