namespace Programming;

/// <summary>Which tools the host wants in the toolbar.</summary>
public interface IToolbarButtonLayout
{
    bool ShowDuplicationButton { get; }

    bool ShowUndoRedoButtons { get; }

    bool ShowZoomToFitButton { get; }
}
