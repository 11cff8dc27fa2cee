using Pivra;

namespace Programming;

/// <summary>Shows the tools that the host wants.</summary>
public abstract class ToolbarButtonHandler
{
    private static readonly ClassWide<ToolbarButtonHandler?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static ToolbarButtonHandler? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void SetButtonLayout(IToolbarButtonLayout layout);
}
