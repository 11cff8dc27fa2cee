using System.Numerics;
using Programming;

namespace Halix;

/// <summary>Base of the steps in which the window into a block, its drop zone, is opened.</summary>
public abstract class AbstractTutorialModelBlockStep : TutorialSingleBlockStep
{
    protected static CompositeBlockDropZone DropZone => CompositeBlockDropZone.Instance!;

    protected bool DropZoneOpen { get; private set; }

    public override void TearDown()
    {
        CanvasEvents.onModelBlockDropzoneOpened -= OnOpened;
        CanvasEvents.onModelBlockDropzoneClosed -= OnClosed;
        CanvasEvents.onCanvasChanged -= OnCanvasChanged;
        Canvas.SetAllowDeletionOfCompositeBlockDefinitions(true);
        Panel.SetModelBlockCreationBlockerEnabled(false);
        CloseDropZone();
    }

    protected override void Setup()
    {
        base.Setup();
        CloseDropZone();
        CanvasEvents.onModelBlockDropzoneOpened += OnOpened;
        CanvasEvents.onModelBlockDropzoneClosed += OnClosed;
        CanvasEvents.onCanvasChanged += OnCanvasChanged;
        Canvas.SetAllowDeletionOfCompositeBlockDefinitions(false);
    }

    protected abstract void OnModelDropZoneOpened();

    protected abstract void OnModelDropZoneClosed();

    /// <summary>A tap on the window leads inside.</summary>
    protected void ShowPressOnDropZone()
    {
        Panel.SetModelBlockCreationBlockerEnabled(false);
        Hand.ShowHandPressOn(DropZone, TutorialHand.HandRotationFromLeft);
    }

    private void CloseDropZone()
    {
        DropZoneOpen = false;
        CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
    }

    private void OnOpened(Vector2 center)
    {
        DropZoneOpen = true;
        OnModelDropZoneOpened();
    }

    private void OnClosed()
    {
        DropZoneOpen = false;
        OnModelDropZoneClosed();
    }

    /// <summary>The child stays inside until a step leads out.</summary>
    private void OnCanvasChanged(string? blockType)
    {
        if (!string.IsNullOrEmpty(blockType))
            Panel.SetModelBlockExitBlockerEnabled(true);
    }
}
