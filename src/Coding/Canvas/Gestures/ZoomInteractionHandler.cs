using System.Numerics;
using Modules.Common.Extensions;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Zooms the canvas by two fingers or the wheel.</summary>
public sealed class ZoomInteractionHandler : Component, IManager, IPinchHandler, IScrollHandler
{
    private const float WheelZoomTime = 0.7f;

    private static readonly ClassWide<ZoomInteractionHandler> Registered = new();
    private static readonly Type[] InterruptableByZoom =
        [typeof(PanningInteraction), typeof(ZoomInteraction), typeof(PaletteScrollView.PaletteViewInteraction)];

    private CameraManager cameraManager = null!;
    private PaletteManager paletteManager = null!;
    private ProgrammingCanvasView programmingCanvasView = null!;

    public static ZoomInteractionHandler Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager), typeof(PaletteManager), typeof(ProgrammingCanvasView)];

    /// <summary>The middle between the fingers when they began, in pixels.</summary>
    public Vector2 InitialScreenMidPoint { get; private set; }

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        cameraManager = bundle.GetManager<CameraManager>();
        paletteManager = bundle.GetManager<PaletteManager>();
        programmingCanvasView = bundle.GetManager<ProgrammingCanvasView>();
    }

    public void TearDown()
    {
    }

    public bool CanZoom() => !cameraManager.LockZoom
        && (InteractionLifespan.CurrentInteraction is not { } current || InterruptableByZoom.Contains(current.GetType()));

    public void OnScroll(PointerEventData eventData)
    {
        if (!CanZoom())
            return;

        // Turned away from the child, the wheel brings the blocks nearer, as Ctrl and the wheel do. Counted from where
        // the last notch leads, so that quick turns add up.
        var settledZoom = cameraManager.CurrentZoom + cameraManager.TargetZoomOffset;
        var zoom = MathF.Max(CameraManager.MinZoom, MathF.Min(CameraManager.MaxZoom, settledZoom - eventData.ScrollDelta.Y));

        // At a limit it leaves a move alone that is under way.
        if (!zoom.Approximately(settledZoom))
            cameraManager.AnimateCameraTo(cameraManager.CurrentPosition, zoom, WheelZoomTime);
    }

    public void OnPinchStart(PinchEventData eventData)
    {
        if (!CanZoom() || eventData is not { TouchData0: { } touch0, TouchData1: { } touch1 })
            return;
        if (IsOverPalette(touch0) && IsOverPalette(touch1))
            return;
        if (!programmingCanvasView.IsPointOverCanvas(touch0) || !programmingCanvasView.IsPointOverCanvas(touch1))
            return;

        InitialScreenMidPoint = (touch0.Position + touch1.Position) / 2;
        if (InteractionLifespan.CurrentInteraction is not ZoomInteraction)
            InteractionLifespan.SetInteraction(new ZoomInteraction(touch0.Position, touch1.Position));
        OnPinch(eventData);
    }

    public void OnPinch(PinchEventData eventData)
    {
        if (CanZoom() && InteractionLifespan.CurrentInteraction is ZoomInteraction zoom && eventData is { TouchData0: { } touch0, TouchData1: { } touch1 })
            zoom.HandleEvent(touch0.Position, touch1.Position);
    }

    public void OnPinchEnd(PinchEventData eventData)
    {
        if (InteractionLifespan.CurrentInteraction is ZoomInteraction)
            InteractionLifespan.SetInteraction(null);
    }

    private bool IsOverPalette(PointerEventData touch) => paletteManager.PointOverPalette(touch.Position, cameraManager.ProgrammingCamera);
}
