/*
 * Looks up by reflection which update hooks a component class overrides, its update order, the
 * components it needs and the transform its object must have. Of keeps the answer per class, so
 * the reflection isn't repeated for each component.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Objects;

/// <summary>What the engine needs to know of a component class, looked up once.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private readonly Type placeType;

    private ComponentKind(Type type)
    {
        HasFirstUpdate = Overrides(type, nameof(Component.OnFirstUpdate));
        HasUpdate = Overrides(type, nameof(Component.OnUpdate));
        HasLateUpdate = Overrides(type, nameof(Component.OnLateUpdate));
        UpdateOrder = type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? 0;
        Needs = [.. type.GetCustomAttributes<NeedsAttribute>().Select(need => need.Component)];
        // Needed classes are asked before the class itself, and the first that derives from
        // Transform wins. Without one the object gets a plain Transform.
        placeType = Needs.Append(type).FirstOrDefault(needed => needed.IsSubclassOf(typeof(Transform))) ?? typeof(Transform);
    }

    public bool HasFirstUpdate { get; }

    public bool HasUpdate { get; }

    public bool HasLateUpdate { get; }

    public bool HasAnyUpdate => HasFirstUpdate || HasUpdate || HasLateUpdate;

    public int UpdateOrder { get; }

    public Type[] Needs { get; }

    /// <summary>A new transform of the kind that its object must have.</summary>
    public Transform MakePlace() => (Transform)Activator.CreateInstance(placeType)!;

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static key => new ComponentKind(key));

    /// <summary>
    /// The lookup finds the most derived version of the hook. If Component itself declares that
    /// one, nothing overrides it.
    /// </summary>
    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
