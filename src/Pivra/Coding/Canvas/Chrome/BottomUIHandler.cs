using Pivra;

namespace Programming;

/// <summary>Gives the bottom of the screen to the palette or to the widgets.</summary>
public abstract class BottomUIHandler
{
    private static readonly ClassWide<BottomUIHandler?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static BottomUIHandler? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void SetViewState(BottomViewState newViewState, float animationTime, Action? onAnimationComplete);
}
