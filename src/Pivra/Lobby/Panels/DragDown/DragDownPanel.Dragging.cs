/*
 * Lets the pointer pull the panel, and picks the end it snaps to when let go. The handle's events
 * lead through StartDrag, Drag and EndDrag, or to OnHandleClicked for a tap. EndDrag and
 * OnHandleClicked don't move the content themselves: they aim an animation and set the state to
 * Animating, after which the panel's update plays it to its end. A drag begun during an animation
 * moves nothing, as Drag needs the state that StartDrag sets.
 */
using System.Numerics;

namespace Halix;

public sealed partial class DragDownPanel
{
    private const int DRAG_BUFFER_SIZE = 8;

    private readonly DragBuffer deltaDragBuffer = new(DRAG_BUFFER_SIZE);
    private Vector2 lastDragPosition;
    private CanvasInteractionController? codeCanvas;

    public event Action? onDragStarted;

    /// <summary>Tells how far it is open, from 0 to 1.</summary>
    public event Action<float>? onDrag;

    public event Action? onDragEnded;

    public event Action? onDragHandleClicked;

    /// <summary>Set by its builder; afterwards it is exchanged with <see cref="SetDragHandle"/>.</summary>
    [Authored]
    public DragDownButton? Handle { get; set; }

    /// <summary>From this way on, in canvas units over the last few steps, a drag is a flick: its direction decides, not its end.</summary>
    [Authored]
    public float DropOffValue { get; set; } = 1;

    /// <summary>
    /// Unsubscribes first, so passing the handle that is already set, as OnCreated does, leaves one
    /// subscription and not two. Null leaves the panel without a handle.
    /// </summary>
    public void SetDragHandle(DragDownButton? handle)
    {
        if (Handle != null)
        {
            Handle.onDragStarted -= StartDrag;
            Handle.onDrag -= Drag;
            Handle.onDragEnded -= EndDrag;
            Handle.onClicked -= OnHandleClicked;
        }

        Handle = handle;
        if (handle == null)
            return;

        handle.onDragStarted += StartDrag;
        handle.onDrag += Drag;
        handle.onDragEnded += EndDrag;
        handle.onClicked += OnHandleClicked;
    }

    protected override void OnDisabled() => codeCanvas?.ReleaseCanvas(this);

    private void StartDrag(Vector2 screenPoint)
    {
        if (State == EState.Animating)
            return;

        codeCanvas = ZIBHub.Instance.IsAlive() ? ZIBHub.CanvasInteractionController : null;
        lastDragPosition = InCanvasUnits(screenPoint);
        CanvasGroup?.BlocksHits = true;
        onDragStarted?.Invoke();
        ChangeState(EState.Dragging);
    }

    private void Drag(Vector2 screenPoint)
    {
        if (State != EState.Dragging)
            return;

        codeCanvas?.HoldCanvas(this);
        var position = InCanvasUnits(screenPoint);
        var step = position - lastDragPosition;
        // Moves on even where MoveTo stops at a limit, so the content follows at once when the
        // pointer turns back.
        lastDragPosition = position;
        deltaDragBuffer.Add(step);
        MoveTo(ContentRect.AnchoredPosition + step with { X = 0 });
        CanvasGroup?.Alpha = Openness;
        onDrag?.Invoke(Openness);
    }

    private void EndDrag()
    {
        CanvasGroup?.BlocksHits = State != EState.Up;
        // A drag that began during an animation can end here too: the snap is then chosen anew
        // from where the content stands. If that animation is already over, nothing is aimed,
        // snapProgress is still 1, and the next update merely finishes it again.
        if (State is EState.Animating or EState.Dragging)
            ChooseSnap();
        onDragEnded?.Invoke();
        codeCanvas?.ReleaseCanvas(this);
        ChangeState(EState.Animating);
    }

    private void ChooseSnap()
    {
        var position = ContentRect.AnchoredPosition;
        var flick = deltaDragBuffer.TakeSum().Y;
        // The closed end lies higher, so an upward flick closes. With up at 0 and down at −400,
        // letting go at −100 with a weak flick also closes, as that end is nearer; at a
        // SnappingSpeed of 1 the remaining 100 / 400 takes 0.25 seconds.
        var closes = MathF.Abs(flick) < DropOffValue ? IsNearerToUp(position) : flick > 0;
        var (target, otherEnd) = closes ? (upPosition, downPosition) : (downPosition, upPosition);
        Aim(otherEnd with { Y = position.Y }, target, Vector2.Distance(position, target) / entireDistance * SnappingSpeed);
    }

    private void OnHandleClicked()
    {
        // Also swallows a click that arrives just after a drag, as EndDrag has set Animating by
        // then.
        if (State == EState.Animating)
            return;

        if (State == EState.Down)
            Aim(downPosition, upPosition, SnappingSpeed);
        else
            Aim(upPosition, downPosition, SnappingSpeed);
        onDragHandleClicked?.Invoke();
        ChangeState(EState.Animating);
    }

    /// <summary>
    /// Half-way up a screen of 1080 pixels, 540, becomes 360 on a canvas 720 high, so content and
    /// pointer cover the same way.
    /// </summary>
    private Vector2 InCanvasUnits(Vector2 screenPoint) => screenPoint / World.Screen.Size * Canvas.RectTransform.Size;
}
