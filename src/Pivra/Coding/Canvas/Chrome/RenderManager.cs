using Pivra;

namespace Programming;

/// <summary>Switches the coding component's canvases on while a project is open.</summary>
public abstract class RenderManager
{
    private static readonly ClassWide<RenderManager?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static RenderManager? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void ToggleCanvases(bool enable);
}
