using System.Numerics;
using Programming;

namespace Halix;

/// <summary>Tells the app what the child does on the canvas.</summary>
public sealed class CanvasInteractionEventHandler : IBaseEventHandler
{
    /// <inheritdoc cref="IZIBInterface.OnHelpAssistanceRequest"/>
    public event Action<string>? onHelpRequest;

    public event Action<string>? onBlockDeleted;

    public event Action? onBlocksChanged;

    public event Action<string>? onBlockDraggedOntoCanvas;

    public event InstructionSnappingCallback? onBlockConnected;

    public event ReporterSnappingCallback? onReporterSnapping;

    /// <inheritdoc cref="IZIBInterface.OnCameraChanged"/>
    public event Action<Vector3, float>? onCameraChanged;

    public event Action<IAdornerInfo>? onAdornerOpened;

    public event Action<IAdornerInfo>? onAdornerClosed;

    /// <inheritdoc cref="IZIBExperimental.OnModelBlockDropZoneOpened"/>
    public event Action<Vector2>? onModelBlockDropzoneOpened;

    public event Action? onModelBlockDropzoneClosed;

    public event Action<IReadOnlyList<string>>? onBlocksDroppedInModelBlockDropZone;

    /// <summary>Tells the id of the composite block whose inside is now shown; none or an empty one for the main canvas.</summary>
    public event Action<string?>? onCanvasChanged;

    public void OnZIBInitialized(IZIBInterface zibInterface)
    {
        var experimental = (IZIBExperimental)zibInterface;
        experimental.OnSnappedToTheRightOfAnInstructionBlock += OnBlockConnected;
        experimental.OnReporterSnapping += OnReporterSnapping;
        experimental.OnBlockDraggedOntoCanvas += OnBlockDraggedOntoCanvas;
        experimental.OnBlockDeleted += OnBlockDeleted;
        experimental.OnBlocksChanged += OnBlocksChanged;
        experimental.OnModelBlockDropZoneOpened += OnDropZoneOpened;
        experimental.OnModelBlockDropZoneClosed += OnDropZoneClosed;
        experimental.OnBlocksDroppedInModelBlockDropZone += OnBlocksDropped;
        zibInterface.AdornerHandler.OnAdornerOpened += OnAdornerOpened;
        zibInterface.AdornerHandler.OnAdornerClosed += OnAdornerClosed;
        zibInterface.OnCanvasChanged += OnCanvasChanged;
        zibInterface.OnCameraChanged += OnCameraChanged;
        zibInterface.OnHelpAssistanceRequest += OnHelpRequest;
    }

    public void OnCodingComponentDisposed(IZIBInterface zibInterface)
    {
        var experimental = (IZIBExperimental)zibInterface;
        experimental.OnSnappedToTheRightOfAnInstructionBlock -= OnBlockConnected;
        experimental.OnReporterSnapping -= OnReporterSnapping;
        experimental.OnBlockDraggedOntoCanvas -= OnBlockDraggedOntoCanvas;
        experimental.OnBlockDeleted -= OnBlockDeleted;
        experimental.OnBlocksChanged -= OnBlocksChanged;
        experimental.OnModelBlockDropZoneOpened -= OnDropZoneOpened;
        experimental.OnModelBlockDropZoneClosed -= OnDropZoneClosed;
        experimental.OnBlocksDroppedInModelBlockDropZone -= OnBlocksDropped;
        zibInterface.AdornerHandler.OnAdornerOpened -= OnAdornerOpened;
        zibInterface.AdornerHandler.OnAdornerClosed -= OnAdornerClosed;
        zibInterface.OnCanvasChanged -= OnCanvasChanged;
        zibInterface.OnCameraChanged -= OnCameraChanged;
        zibInterface.OnHelpAssistanceRequest -= OnHelpRequest;
    }

    private void OnBlockConnected(string left, string? right, bool connected, int innerIndex) => onBlockConnected?.Invoke(left, right, connected, innerIndex);

    private void OnReporterSnapping(string owner, string? reporter, bool connected, int index) => onReporterSnapping?.Invoke(owner, reporter, connected, index);

    private void OnBlockDraggedOntoCanvas(string blockId) => onBlockDraggedOntoCanvas?.Invoke(blockId);

    private void OnBlocksChanged() => onBlocksChanged?.Invoke();

    private void OnBlockDeleted(string blockName) => onBlockDeleted?.Invoke(blockName);

    private void OnDropZoneOpened(Vector2 center) => onModelBlockDropzoneOpened?.Invoke(center);

    private void OnDropZoneClosed() => onModelBlockDropzoneClosed?.Invoke();

    private void OnBlocksDropped(IReadOnlyList<string> blockIds) => onBlocksDroppedInModelBlockDropZone?.Invoke(blockIds);

    private void OnAdornerOpened(IAdornerInfo info) => onAdornerOpened?.Invoke(info);

    private void OnAdornerClosed(IAdornerInfo info) => onAdornerClosed?.Invoke(info);

    private void OnCanvasChanged(string? compositeBlockId) => onCanvasChanged?.Invoke(compositeBlockId);

    private void OnCameraChanged(Vector3 position, float zoom) => onCameraChanged?.Invoke(position, zoom);

    private void OnHelpRequest(string helpId) => onHelpRequest?.Invoke(helpId);
}
