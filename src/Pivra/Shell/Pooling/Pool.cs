using Kivo.Logger;

namespace Halix;

/// <summary>Objects that are used again and again. It grows by one whenever none is free, and never destroys any.</summary>
public sealed class Pool<T>
    where T : class, PoolableObject
{
    private static readonly ILog Logger = LogManager.GetLogger<Pool<T>>();

    private readonly List<T> _pooledObjects = [];
    private List<T> _activeObjects = [];
    private Func<T>? _createMethod;

    public int Size => _pooledObjects.Count;

    /// <param name="create">Makes an object in its free state. The first one that the pool is given stays.</param>
    public void PopulatePool(int poolsize, Func<T> create)
    {
        _createMethod ??= create;
        PopulatePool(poolsize);
    }

    public void PopulatePool(int poolsize)
    {
        for (var made = 0; made < poolsize && _createMethod != null; made++)
            _pooledObjects.Add(_createMethod());
    }

    /// <summary>Hands out the first free object, in the order in which they were made.</summary>
    /// <returns>Null, with an error in the log, when the pool was never populated.</returns>
    public T? Get()
    {
        _pooledObjects.RemoveAll(IsGone);
        var free = _pooledObjects.Find(static pooled => pooled.IsAvailable()) ?? Grow();
        if (free == null)
            return null;

        free.Activate();
        _activeObjects.Add(free);
        return free;
    }

    /// <summary>What is handed out, oldest first. It is the pool's own list: copy it to give objects back while walking it.</summary>
    public IReadOnlyList<T> GetAllActive() => _activeObjects;

    public void Return(T pObject)
    {
        pObject.Deactivate();
        _activeObjects.Remove(pObject);
    }

    public void ReturnAllObjects()
    {
        var returned = _activeObjects;
        _activeObjects = [];
        foreach (var active in returned)
        {
            if (!IsGone(active))
                active.Deactivate();
        }
    }

    /// <summary>Forgets what others have destroyed.</summary>
    public void CleanPool()
    {
        _pooledObjects.RemoveAll(IsGone);
        _activeObjects.RemoveAll(IsGone);
    }

    private static bool IsGone(T? pooled) =>
        pooled is null || (pooled is Component component && (!component.IsAlive() || component.Object.IsCondemnedInHierarchy));

    private T? Grow()
    {
        if (_createMethod == null)
        {
            Logger.Error("Trying to get more from pool without having populated it");
            return null;
        }

        PopulatePool(1);
        return _pooledObjects[^1];
    }
}
