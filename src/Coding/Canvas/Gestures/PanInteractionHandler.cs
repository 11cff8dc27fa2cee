using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Lets the ground of the canvas be dragged.</summary>
public sealed class PanInteractionHandler : Component, IManager, IBeginDragHandler, IDragHandler, IEndDragHandler, IPointerClickHandler
{
    private static readonly ClassWide<PanInteractionHandler> Registered = new();

    private ProgrammingCanvasView programmingCanvasView = null!;

    public static PanInteractionHandler Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager), typeof(ProgrammingCanvasView)];

    /// <summary>The box around all blocks.</summary>
    public Box Bounds => CameraManager.Instance.ContentWorldBounds;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        programmingCanvasView = bundle.GetManager<ProgrammingCanvasView>();
    }

    public void TearDown()
    {
    }

    public void OnBeginDrag(PointerEventData eventData)
    {
        if (InteractionLifespan.CurrentInteraction is PanningInteraction
            || PaletteManager.Instance.PointOverPalette(eventData.Position, CameraManager.Instance.ProgrammingCamera))
            return;

        if (InteractionLifespan.CurrentInteractionIsInterruptable && programmingCanvasView.IsPointOverCanvas(eventData))
            InteractionLifespan.SetInteraction(new PanningInteraction(eventData.PointerId, eventData.Position));
        else if (eventData.Dragged == Object)
            eventData.Dragged = null;
    }

    public void OnDrag(PointerEventData eventData)
    {
        if (InteractionLifespan.CurrentInteraction is PanningInteraction pan && programmingCanvasView.IsPointOverCanvas(eventData))
            pan.HandleEvent(eventData);
    }

    public void OnEndDrag(PointerEventData eventData)
    {
        OnDrag(eventData);
        if (InteractionLifespan.CurrentInteraction is PanningInteraction)
            InteractionLifespan.SetInteraction(null);
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (InteractionLifespan.CurrentInteraction is null)
            CompositeBlockDropZone.Instance?.AttemptToClose(null);
        else if (InteractionLifespan.CurrentInteractionIsInterruptable)
            InteractionLifespan.SetInteraction(null);
    }
}
