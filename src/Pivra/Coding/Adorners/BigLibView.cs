using Pivra;

namespace Programming;

/// <summary>The full screen on which an item of a library is chosen.</summary>
public abstract class BigLibView : IBigLibrary
{
    private static readonly ClassWide<BigLibView?> Registered = new();

    public event Action<BigLibraryState>? OnBigLibraryChangedState;

    public static BigLibView? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <param name="onConfirm">Told the chosen item.</param>
    /// <param name="currentSelection">An item's ID; empty for none.</param>
    public abstract void Show(IBigLib library, Action? onInitialAnimationDone, Action<IBigLibItem> onConfirm, Action? onStartingToClose, string currentSelection);

    protected void Tell(BigLibraryState state) => OnBigLibraryChangedState?.Invoke(state);
}
