using Modules.Common.Mvp;

namespace Programming;

/// <summary>All that the editor of composite blocks needs of the component around it.</summary>
public interface ICompositeBlockEditorModel : IModel
{
    event Action<BigLibraryState>? OnBigLibraryStateChanged;

    /// <summary>Lets an icon be chosen.</summary>
    void OpenBigLibrary(string? selection, Action<string> onSelectionConfirmed);

    void UpdateCompositeIcon(string selection);

    /// <summary>After a change to the record.</summary>
    void SaveCompositeBlock();

    void CloseCompositeBlock();

    /// <returns>What takes it off the back button again.</returns>
    Action AddBackButtonAction(Action action);

    /// <summary>Leaves the button to be seen, for the action that follows.</summary>
    /// <param name="action">What <see cref="AddBackButtonAction"/> gave.</param>
    void RemoveBackButtonAction(Action action);

    bool IsAdornerOpen();

    void OpenAdorner(OpenAdornerOptions openAdornerOptions);

    void CloseAdorner();

    bool IsLifespanInterruptible();

    /// <summary>A block of another kind wouldn't fit where this one is used, nor keep its lanes or a chosen shape.</summary>
    bool CanChangeBlockType(ICompositeBlockDefinition compositeBlockDefinition);

    Sprite? GetCompositeSprite(ICompositeBlockDefinition compositeBlockDefinition);

    BlockCategoryColorLibrary.ColorSet GetColorSet(string name);
}
