namespace Modules.Common.Manager;

/// <summary>
/// A long-lived service of the coding component: a component, or a plain public class with a constructor without
/// arguments. <see cref="AppManagers"/> finds it, starts it after what it depends on, and ends it before that.
/// </summary>
public interface IManager : ITopologicalSortable
{
    /// <param name="bundle">The managers declared as dependencies; null when <c>DependencyTypes</c> is null.</param>
    void Initialize(IManagerBundle bundle);

    void TearDown();
}
