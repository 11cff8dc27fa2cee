/*
 * Gives a manager access to its declared dependencies, looked up once in the constructor through
 * the function that AppManagers passes in.
 */
using Kivo.Logger;

namespace Modules.Common.Manager;

internal sealed class ManagerBundle : IManagerBundle
{
    private static readonly ILog Logger = LogManager.GetLogger<ManagerBundle>();

    /// <summary>
    /// Ordered, because GetManagersOfType promises the order of declaration, which a plain
    /// dictionary doesn't guarantee.
    /// </summary>
    private readonly OrderedDictionary<Type, IManager> typeToManager = [];

    /// <exception cref="ArgumentException">A class is declared twice.</exception>
    public ManagerBundle(IEnumerable<Type> dependencyTypes, Func<Type, IManager> findManager)
    {
        foreach (var type in dependencyTypes)
            typeToManager.Add(type, findManager(type));
    }

    public T GetManager<T>()
        where T : class
    {
        // The keys are the declared classes themselves, so a base class or an interface finds
        // nothing here.
        if (typeToManager.TryGetValue(typeof(T), out var manager))
            return (manager as T)!;

        Logger.Error("Trying to get a manager that isn't set as a dependecy: " + typeof(T).FullName);
        return null!;
    }

    public List<T> GetManagersOfType<T>() => typeToManager.Values.OfType<T>().ToList();
}
