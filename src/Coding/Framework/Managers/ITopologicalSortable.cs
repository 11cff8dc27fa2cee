namespace Modules.Common.Manager;

public interface ITopologicalSortable
{
    /// <summary>The exact classes that must come before this item; null or empty for none.</summary>
    IReadOnlyList<Type>? DependencyTypes { get; }
}
