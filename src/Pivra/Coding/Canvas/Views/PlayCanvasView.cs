using Modules.Common.Manager;

namespace Programming;

/// <summary>The surface on which a program's widgets lie.</summary>
public sealed class PlayCanvasView : IManager
{
    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
