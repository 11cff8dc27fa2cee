namespace Programming;

/// <summary>The full-screen chooser as the host sees it.</summary>
public interface IBigLibrary
{
    event Action<BigLibraryState>? OnBigLibraryChangedState;
}
