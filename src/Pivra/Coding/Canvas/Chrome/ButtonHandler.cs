using Pivra;

namespace Programming;

/// <summary>Keeps which of the screen's own buttons the host wants.</summary>
public abstract class ButtonHandler
{
    private static readonly ClassWide<ButtonHandler?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static ButtonHandler? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void SetButtonLayout(IButtonLayout layout);
}
