/*
 * Passes requests from screens and tutorials straight on to the coding component, keeping no state
 * of its own. Nearly all go through Facade and so throw InvalidOperationException until SetupZIB
 * has stored the component; closing the audio recorder dialog is the exception and then does
 * nothing.
 */
using Modules.SnapSystem;
using Programming;

namespace Halix;

/// <summary>What the app's screens and tutorials ask of the canvas.</summary>
public sealed partial class ZIBHub
{
    public bool IsPhone => Facade.IsPhone;

    /// <param name="tabName">None for the tab that is open.</param>
    public void AddBlockToPalette(string blockTypeName, string? tabName, bool atomicLevel)
    {
        // Only null means the open tab; an empty name is still passed on as a tab's name.
        if (tabName is null)
            Facade.AddBlockToActiveTab(blockTypeName, atomicLevel);
        else
            Facade.AddBlockToTab(tabName, blockTypeName, atomicLevel);
    }

    public void CanvasZoomToFit() => Facade.CanvasZoomToFit();

    public void ZoomToFitOnBlock(RectTransform block) => Facade.ZoomToFitOnBlock(block);

    /// <inheritdoc cref="IZIBExperimental.TryRevealOnCanvas"/>
    public bool TryRevealOnCanvas(Rect area, Rect room) => ((IZIBExperimental)Facade).TryRevealOnCanvas(area, room);

    /// <inheritdoc cref="IZIBExperimental.MeasureBlock"/>
    public Rect? MeasureBlock(string blockTypeName) => ((IZIBExperimental)Facade).MeasureBlock(blockTypeName);

    /// <inheritdoc cref="IAdornerHandler.AdornerLockRequest"/>
    public bool TryLockAdorner(IAdornerInfo adornerInfo, IReadOnlyDictionary<int, Action?> itemsAllowedToBeClicked) =>
        Facade.AdornerHandler.AdornerLockRequest(adornerInfo, itemsAllowedToBeClicked);

    public void CloseActiveAdorner() => Facade.CloseActiveAdorner();

    /// <summary>
    /// Reads ZIBInterface instead of Facade, and casts with "as", so a component that is absent or
    /// has no recording dialog makes this a silent no-op.
    /// </summary>
    public void CloseAudioRecorderDialog() => (ZIBInterface as IAudioRecordingDialog)?.CloseAudioRecordingDialog();

    /// <inheritdoc cref="IZIBInterface.CreateHelpBlockPaletteView"/>
    public void GenerateHelpIconGraphics(string blockTypeName, Action<EngineObject> callback) => Facade.CreateHelpBlockPaletteView(blockTypeName, callback);

    public ISnapBlockWorld GetSnapBlockWorld() => Facade.GetSnapBlockWorld();
}
