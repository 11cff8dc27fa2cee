namespace Modules.Common.Manager;

/// <summary>What a manager may reach at its start: the managers that it declared, and no others.</summary>
public interface IManagerBundle
{
    /// <summary>
    /// The manager of exactly this class. A class that was not declared (a base class or an interface of a declared one
    /// included) leaves an error in the log and gives null.
    /// </summary>
    T GetManager<T>()
        where T : class;

    /// <summary>The declared managers that are a T, in the order of their declaration.</summary>
    List<T> GetManagersOfType<T>();
}
