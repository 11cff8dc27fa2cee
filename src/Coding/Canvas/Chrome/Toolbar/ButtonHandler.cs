using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Keeps the host's wishes for the buttons around the canvas. The component has none of those buttons itself.</summary>
public sealed class ButtonHandler : Component, IManager
{
    private static readonly ClassWide<ButtonHandler?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static ButtonHandler? Instance => Registered.Value;

    public IButtonLayout? CurrentLayout { get; private set; }

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    public void SetButtonLayout(IButtonLayout layout) => CurrentLayout = layout;

    public void DisableAllButtons()
    {
    }

    public void ShowButton(EngineObject button, bool enable) => button.SetActive(enable);
}
