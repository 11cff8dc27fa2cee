namespace Modules.Common.Util;

/// <summary>A set that doesn't keep its members alive. What was collected or destroyed is no longer in it.</summary>
internal sealed class WeakSet<T>
    where T : class
{
    private readonly List<WeakReference<T>> references = [];

    public int Count
    {
        get
        {
            Cleanup();
            return references.Count;
        }
    }

    public void Add(T element)
    {
        if (element is null)
            throw new ArgumentException("Cannot add object null to WeakHashSet");

        if (!Contains(element))
            references.Add(new WeakReference<T>(element));
    }

    public bool Contains(T? element)
    {
        if (element is null)
            return false;

        Cleanup();
        return references.Exists(reference => Holds(reference, element));
    }

    public void Remove(T? element) => references.RemoveAll(reference => Holds(reference, element));

    public HashSet<T> GetElementSet() => PopulateWithTargets(new HashSet<T>());

    public List<T> GetElementList() => PopulateWithTargets(new List<T>());

    /// <summary>Null when it is gone.</summary>
    private static T? TargetOf(WeakReference<T> reference)
    {
        if (!reference.TryGetTarget(out var target))
            return null;

        return target is Destroyable thing && !thing.IsAlive() ? null : target;
    }

    private static bool Holds(WeakReference<T> reference, T? element) => TargetOf(reference) is { } target && target.Equals(element);

    private void Cleanup() => references.RemoveAll(reference => TargetOf(reference) is null);

    private TCollection PopulateWithTargets<TCollection>(TCollection collection)
        where TCollection : ICollection<T>
    {
        foreach (var reference in references)
        {
            if (TargetOf(reference) is { } target)
                collection.Add(target);
        }

        return collection;
    }
}
