using Modules.Common.Manager;

namespace Programming;

/// <summary>
/// Where dragged blocks lie while they are over the palette. They keep their places in the world there, so it has to be
/// seen by the same camera as the canvas of blocks.
/// </summary>
public sealed class PaletteCanvas : UiComponent, IManager
{
    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
