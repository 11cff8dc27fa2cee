using System.Numerics;

namespace Programming;

/// <summary>Whether a pointer scrolls the strip, takes a block out of it, or taps one.</summary>
public sealed partial class PaletteScrollView : IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    private bool didScroll;

    /// <summary>The one that a pointer is held on.</summary>
    public static BlockPaletteView? SelectedBlockPaletteView => Gesture?.Selected;

    private static PaletteViewInteraction? Gesture => InteractionLifespan.CurrentInteraction as PaletteViewInteraction;

    private static Camera Camera => CameraManager.Instance.ProgrammingCamera;

    /// <summary>A program may have put its play canvas in their place. Then there is nowhere to put a block, or to show its inside.</summary>
    private static bool AreBlocksHidden => CanvasHandler.Instance is { CurrentProject: not null } handler && !handler.CurrentOpenCanvasTypes.Contains(CanvasType.Programming);

    public void OnPointerDown(PointerEventData eventData)
    {
        var isSecondFinger = Gesture is not null && GestureOf(eventData) is null;
        if (isSecondFinger || !InteractionLifespan.CurrentInteractionIsInterruptable || CameraManager.Instance.IsAnimating)
            return;

        // A press on a block is told only once the pointer moves or lifts, and by then it may be far from where it came down.
        didScroll = false;
        var pressed = blockViewsByTypeName.Values.FirstOrDefault(view => view.Object.ActiveSelf && view.RectTransform.ContainsScreenPoint(eventData.PressPosition, Camera));
        InteractionLifespan.SetInteraction(new PaletteViewInteraction(eventData, AreBlocksHidden ? null : pressed));
    }

    public override void OnBeginDrag(PointerEventData eventData)
    {
        if (GestureOf(eventData) is not null)
            base.OnBeginDrag(eventData);
    }

    public override void OnDrag(PointerEventData eventData)
    {
        if (GestureOf(eventData) is not { } gesture)
            return;

        base.OnDrag(eventData);
        if (gesture.Selected is not { IsGreyedOut: false, Definition: not null } view || !TakesOut(eventData))
            return;

        base.OnEndDrag(eventData);
        StopMovement();
        view.InstantiateBlock(eventData.Position, eventData);
    }

    public void OnPointerUp(PointerEventData eventData)
    {
        if (GestureOf(eventData) is not { } gesture)
            return;

        try
        {
            if (!didScroll && gesture.Selected is { SpecialAction: not null } view && view.RectTransform.ContainsScreenPoint(eventData.Position, Camera))
                view.ExecuteSpecialAction(view);
        }
        finally
        {
            EndGesture();
        }
    }

    /// <summary>Keeps taps from what lies above the strip.</summary>
    public void OnPointerClick(PointerEventData eventData)
    {
    }

    public void OnValueChanged(Vector2 change) => didScroll = true;

    protected override void OnDisabled()
    {
        EndGesture();
        base.OnDisabled();
    }

    private static PaletteViewInteraction? GestureOf(PointerEventData eventData) => Gesture?.Pointer.PointerId == eventData.PointerId ? Gesture : null;

    private bool TakesOut(PointerEventData eventData)
    {
        // Outside the window there is no canvas to put it on.
        if (eventData.Hit is null)
            return false;

        var way = eventData.Position - eventData.PressPosition;
        return (way.Y >= paletteHandler.BlockInstantiateDragThreshold && way.Y >= MathF.Abs(way.X))
            || !PaletteManager.Instance.PointOverPalette(eventData.Position, Camera)
            || Movement == ScrollMovement.Clamped;
    }

    /// <summary>What a tap has begun in its place, such as a dialog, goes on.</summary>
    private void EndGesture()
    {
        if (Gesture is not { } gesture)
            return;

        InteractionLifespan.SetInteraction(null);
        OnEndDrag(gesture.Pointer);
    }

    /// <summary>A pointer is held on the strip.</summary>
    public sealed class PaletteViewInteraction(PointerEventData pointer, BlockPaletteView? selected) : InteractionLifespan
    {
        public PointerEventData Pointer => pointer;

        /// <summary>None between blocks.</summary>
        public BlockPaletteView? Selected => selected;

        public override bool Interruptable => true;

        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }

    /// <summary>A block is being taken out of the palette.</summary>
    public sealed class PaletteViewInstantiation : InteractionLifespan
    {
        public override bool Interruptable => true;

        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }
}
