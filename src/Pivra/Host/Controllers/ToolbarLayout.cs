using Programming;

namespace Halix;

/// <summary>The tools that an activity offers.</summary>
public sealed class ToolbarLayout : IToolbarButtonLayout
{
    public bool ShowDuplicationButton { get; private set; }

    public bool ShowUndoRedoButtons { get; private set; }

    public bool ShowZoomToFitButton { get; private set; }

    public void SetDuplicateButton(bool show) => ShowDuplicationButton = show;

    public void SetUndoRedoButtons(bool show) => ShowUndoRedoButtons = show;

    public void SetZoomToFitButton(bool show) => ShowZoomToFitButton = show;
}
