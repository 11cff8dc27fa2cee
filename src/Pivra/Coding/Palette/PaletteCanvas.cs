using Engine.Ui;
using Modules.Common.Manager;

namespace Programming;

/// <summary>Where dragged blocks lie while they are over the palette.</summary>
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
