using Pivra;

namespace Programming;

/// <summary>The joystick, slider, button and counter that programs show on the screen.</summary>
public abstract class UIBlockWidgetPanel
{
    private static readonly ClassWide<UIBlockWidgetPanel?> Registered = new();

    public event Action<bool>? OnUIPanelVisibilityChanged;

    /// <summary>None until it has been initialised.</summary>
    public static UIBlockWidgetPanel? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public bool IsAnyWidgetsActive { get; protected set; }

    /// <summary>Hides all of them.</summary>
    public abstract void HidePanel();

    /// <param name="updateUI">Whether the bottom bar makes room for them.</param>
    public abstract void UpdateBlockVisibility(UIBlockType blockType, bool visible, bool updateUI);

    protected void TellVisibility(bool visible) => OnUIPanelVisibilityChanged?.Invoke(visible);
}
