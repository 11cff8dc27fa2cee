/*
 * Turns pointer events on a tile into a push-in effect or into scrolling. A press starts a routine
 * that waits before it shrinks the tile; release or exit stops the wait and restores the scale.
 * Drag events go on to the enclosing ScrollView, and a drag spoils the click until the next press.
 */
using System.Collections;

namespace Programming;

/// <summary>
/// Pushes a tile in while it is held, and lets a drag on it scroll the grid instead of tapping. It must come before the
/// tile among its object's components.
/// </summary>
internal sealed class BigLibCategoryAnimationController : UiComponent, IPointerDownHandler, IPointerUpHandler, IPointerExitHandler, IPointerClickHandler,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const float HeldScale = 0.95f;

    private static readonly Pause HoldTime = Pause.Seconds(0.1);

    private Routine? wait;
    private bool invalidClick;

    /// <summary>
    /// Looked up on first use and then kept. Without a ScrollView above the tile, drags do nothing.
    /// </summary>
    private ScrollView? Grid => field ??= Object.GetComponentInParent<ScrollView>();

    public void OnPointerDown(PointerEventData eventData)
    {
        StopRoutine(wait);
        wait = StartRoutine(PushIn());
        invalidClick = false;
    }

    public void OnPointerUp(PointerEventData eventData) => SpringBack();

    public void OnPointerExit(PointerEventData eventData) => SpringBack();

    /// <summary>
    /// BigLibItemView ignores a used click, so this has to run before it. The |= keeps a mark that
    /// is already set.
    /// </summary>
    public void OnPointerClick(PointerEventData eventData) => eventData.IsUsed |= invalidClick;

    public void OnInitializePotentialDrag(PointerEventData eventData) => Grid?.OnInitializePotentialDrag(eventData);

    public void OnBeginDrag(PointerEventData eventData)
    {
        // A drag that begins within the 0.1 seconds never pushes the tile in.
        StopRoutine(wait);
        invalidClick = true;
        Grid?.OnBeginDrag(eventData);
    }

    public void OnDrag(PointerEventData eventData) => Grid?.OnDrag(eventData);

    public void OnEndDrag(PointerEventData eventData) => Grid?.OnEndDrag(eventData);

    private void SpringBack()
    {
        StopRoutine(wait);
        this.Scaled(1);
    }

    private IEnumerator PushIn()
    {
        yield return HoldTime;
        this.Scaled(HeldScale);
    }
}
