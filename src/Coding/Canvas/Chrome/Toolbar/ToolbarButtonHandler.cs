/*
 * Holds the toolbar's objects, which ToolbarTemplate fills in, and switches them on or off by the
 * flags of a layout. The host's choice arrives through SetButtonLayout, and the board behind the
 * buttons follows from it.
 */
using Pivra;

namespace Programming;

/// <summary>Shows those of the toolbar's buttons that the host wants.</summary>
public sealed class ToolbarButtonHandler : Component
{
    private static readonly ClassWide<ToolbarButtonHandler?> Registered = new();

    /// <summary>None until its scene has been loaded.</summary>
    public static ToolbarButtonHandler? Instance => Registered.Value;

    [Authored]
    public EngineObject DuplicationButton { get; set; } = null!;

    [Authored]
    public EngineObject UndoRedoButtons { get; set; } = null!;

    [Authored]
    public EngineObject ZoomToFitButton { get; set; } = null!;

    /// <summary>What is there as soon as any button is.</summary>
    [Authored]
    public EngineObject ToolbarOrnamentsLeft { get; set; } = null!;

    /// <summary>
    /// None until a layout is set; DisableAllButtons leaves it as it is.
    /// </summary>
    public IToolbarButtonLayout? CurrentLayout { get; private set; }

    /// <summary>
    /// The flags are read once, here: a layout that changes its answers later has to be set again.
    /// </summary>
    public void SetButtonLayout(IToolbarButtonLayout layout)
    {
        Show(layout.ShowDuplicationButton, layout.ShowUndoRedoButtons, layout.ShowZoomToFitButton);
        CurrentLayout = layout;
    }

    public void DisableAllButtons() => Show(duplication: false, undoRedo: false, zoomToFit: false);

    public void ShowButton(EngineObject button, bool enable) => button.SetActive(enable);

    protected override void OnCreated() => Registered.Value = this;

    private void Show(bool duplication, bool undoRedo, bool zoomToFit)
    {
        ShowButton(DuplicationButton, duplication);
        ShowButton(UndoRedoButtons, undoRedo);
        ShowButton(ZoomToFitButton, zoomToFit);
        // With undo and redo alone the board shows; with all three flags false it goes too.
        ShowButton(ToolbarOrnamentsLeft, duplication || undoRedo || zoomToFit);
    }
}
