using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Creates objects and fills them with services: first from the context's own bindings, then from those shared by all contexts. A
/// service is created once, when it is first needed.
/// </summary>
public sealed class Injector
{
    static readonly ConcurrentDictionary<Type, Plan> Plans = new();

    readonly string owner;
    readonly Dictionary<Type, Binding> own = [];
    readonly Dictionary<Type, Binding> shared;
    readonly Injector root;

    internal Injector(string owner, Injector? root)
    {
        this.owner = owner;
        this.root = root ?? this;
        shared = root?.shared ?? [];
    }

    /// <summary>Binds a service for this context only. A second binding replaces the first.</summary>
    public void Bind<T>() => Bind<T, T>();

    public void Bind<TKey, T>() where T : TKey => own[typeof(TKey)] = new(typeof(T));

    public void Bind<T>(T service) where T : notnull => own[typeof(T)] = new(typeof(T)) { Value = service };

    /// <summary>Binds a service for all contexts.</summary>
    public void Share<T>() => Share<T, T>();

    public void Share<TKey, T>() where T : TKey => shared[typeof(TKey)] = new(typeof(T));

    public void Share<T>(T service) where T : notnull => shared[typeof(T)] = new(typeof(T)) { Value = service };

    public T Get<T>() => (T)Resolve(typeof(T), typeof(Context));

    /// <summary>Creates an object that is not a service: each call returns a new one.</summary>
    internal T Create<T>()
    {
        var plan = Plans.GetOrAdd(typeof(T), Plan.Of);
        object instance = Construct(plan);
        Fill(instance, plan);
        return (T)instance;
    }

    /// <summary>Fills the properties of an existing object.</summary>
    internal void Inject(object instance) => Fill(instance, Plans.GetOrAdd(instance.GetType(), Plan.Of));

    object Resolve(Type key, Type asker)
    {
        if (!own.TryGetValue(key, out var binding) && !shared.TryGetValue(key, out binding))
        {
            throw new InvalidOperationException(
                $"[{owner}] {asker.Name} asks for {key.Name}, which is bound neither here nor in the root context.");
        }
        if (binding.Value != null) return binding.Value;
        // A shared service outlives the context that first needs it, so it must not depend on that context's own services.
        if (this != root && !own.ContainsKey(key)) return root.Resolve(key, asker);

        var plan = Plans.GetOrAdd(binding.Implementation, Plan.Of);
        // Stored before its properties are filled, so that two services can refer to each other.
        object instance = binding.Value = Construct(plan);
        try
        {
            Fill(instance, plan);
        }
        catch
        {
            binding.Value = null;
            throw;
        }
        return instance;
    }

    object Construct(Plan plan)
    {
        object[] arguments = [.. plan.Parameters.Select(type => Resolve(type, plan.Type))];
        return Call(() => plan.Constructor.Invoke(arguments));
    }

    void Fill(object instance, Plan plan)
    {
        foreach (var property in plan.Properties) property.SetValue(instance, Resolve(property.PropertyType, plan.Type));
        foreach (var hook in plan.PostConstructs) Call(() => hook.Invoke(instance, null));
    }

    // Rethrows the error of the called code without reflection's wrapper around it.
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

    /// <summary>The class of a service, and the service itself once it is created.</summary>
    sealed class Binding(Type implementation)
    {
        public Type Implementation => implementation;
        public object? Value { get; set; }
    }

    /// <summary>The constructor parameters, properties and methods that the injector uses for a class.</summary>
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
                    // A private setter can only be reached through the class that declares the property.
                    .Select(property => property.DeclaringType!.GetProperty(property.Name, Members)!)],
                [.. BaseFirst(type).SelectMany(ancestor => ancestor.GetMethods(Members | BindingFlags.DeclaredOnly))
                    .Where(method => method.IsDefined(typeof(PostConstructAttribute), false))]);
        }

        static IEnumerable<Type> BaseFirst(Type type) => type.BaseType == null ? [type] : BaseFirst(type.BaseType).Append(type);
    }
}
