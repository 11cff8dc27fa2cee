namespace Programming;

/// <summary>The full-screen chooser as the host sees it.</summary>
public interface IBigLibrary
{
    event Action<BigLibraryState>? OnBigLibraryChangedState;

    /// <summary>Told the category's icon, which stays the chooser's.</summary>
    event Action<Sprite?>? OnCategoryEnter;

    /// <summary>Also raised when it opens and closes, whether a category was entered or not.</summary>
    event Action? OnCategoryExit;

    /// <param name="pathToLibrary">A folder of the streaming assets that is built like the icon library.</param>
    /// <param name="onConfirm">Told the chosen item's ID.</param>
    void ShowBigLibrary(string pathToLibrary, Action? onInitialAnimationDone, Action<string> onConfirm, Action? onStartingToClose, string? pathToCurrentSelection);

    /// <exception cref="ZIBNotInitializedException">The component hasn't finished starting.</exception>
    void SetBigLibrarySortOrder(int newSortOrder);
}
