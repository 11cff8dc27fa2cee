namespace Programming;

/// <summary>The buttons that a host wants on the toolbar.</summary>
public interface IToolbarButtonLayout
{
    bool ShowDuplicationButton { get; }

    bool ShowUndoRedoButtons { get; }

    bool ShowZoomToFitButton { get; }
}
