using Pivra;

namespace Programming;

/// <summary>Knows the tabs and blocks of the open project's palette.</summary>
public abstract class PaletteStateController
{
    private static readonly ClassWide<PaletteStateController?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static PaletteStateController? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void LoadPaletteDefinition();
}
