using Programming;

namespace Halix;

/// <summary>Tells the app when the full-screen chooser comes and goes.</summary>
public sealed class BigLibEventHandler : IBaseEventHandler
{
    public event Action<BigLibraryState>? onBigLibStateChanged;

    public void OnZIBInitialized(IZIBInterface zibInterface) => zibInterface.BigLibrary.OnBigLibraryChangedState += OnStateChanged;

    public void OnCodingComponentDisposed(IZIBInterface zibInterface) => zibInterface.BigLibrary.OnBigLibraryChangedState -= OnStateChanged;

    private void OnStateChanged(BigLibraryState state) => onBigLibStateChanged?.Invoke(state);
}
