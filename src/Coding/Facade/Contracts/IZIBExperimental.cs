using System.Numerics;

namespace Programming;

/// <summary>What tutorials need of the facade: to follow each step of the user, and to narrow what can be done.</summary>
public interface IZIBExperimental
{
    bool BlockExecutionHighlighting { get; set; }

    event InstructionSnappingCallback? OnSnappedToTheRightOfAnInstructionBlock;

    event ReporterSnappingCallback? OnReporterSnapping;

    /// <summary>A new block has been pulled out of the palette.</summary>
    event Action<string>? OnBlockDraggedOntoCanvas;

    event Action? OnBlocksChanged;

    event Action<string>? OnBlockDeleted;

    /// <summary>Tells the block's type and the object that draws it.</summary>
    event Action<string, EngineObject?>? OnBlockMovedOrResized;

    /// <summary>The program has stopped, and not because the host asked.</summary>
    event Action? OnProgramExecutionEndedFromWithin;

    void UpdateLibraryBlocks();

    void SetDragAndDropEnabled(string snapBlockName, bool enable);

    /// <param name="paletteJsonFileName">A name in the open project's folder, or a full path. A missing file gives the default palette.</param>
    void LoadNewPaletteFromJson(string paletteJsonFileName);

    /// <summary>Tells its centre, in shares of the screen's width and height.</summary>
    event Action<Vector2>? OnModelBlockDropZoneOpened;

    event Action? OnModelBlockDropZoneClosed;

    event Action<IReadOnlyList<string>>? OnBlocksDroppedInModelBlockDropZone;

    void SetDisallowMiddleSnap(bool value);

    void SetDisallowAroundSnap(bool value);

    /// <inheritdoc cref="Modules.SnapSystem.SnapSystemConfiguration.DisallowFrontSnap"/>
    void SetDisallowFrontSnap(bool value);

    /// <inheritdoc cref="Modules.SnapSystem.SnapSystemConfiguration.DisallowDeletion"/>
    void SetDisallowDeletion(bool value);

    /// <inheritdoc cref="CameraManager.ZoomToFitHeadroom"/>
    void SetZoomToFitHeadroom(float share);

    /// <inheritdoc cref="BlockViewFactory.Measure"/>
    Rect? MeasureBlock(string blockTypeName);

    /// <inheritdoc cref="CameraManager.TryReveal"/>
    bool TryRevealOnCanvas(Rect area, Rect room);
}
