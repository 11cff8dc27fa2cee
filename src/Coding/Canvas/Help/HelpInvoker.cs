using System.Collections;

namespace Programming;

/// <summary>
/// Asks for help when its object is held for long. All that pointers do otherwise goes on to the objects above it, as if it
/// weren't there; the beginning of a press waits until it is known not to be a long one.
/// </summary>
internal sealed class HelpInvoker : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private Routine? longPressRoutine;
    private bool longPressActivated;
    private PointerEventData? pointerDownEvent;
    private PointerEventData? initializePotentialDragDownEvent;
    private ILongPressSpinner? spinner;

    /// <summary>What help is asked for.</summary>
    [Authored]
    public string HelpId { get; set; } = "";

    private static float LongPressTime => ZIBInterface.Instance?.LongPressTime ?? ZIBInterface.DefaultLongPressTime;

    public void OnPointerDown(PointerEventData eventData)
    {
        CancelLongPressRoutine();
        longPressActivated = false;
        if (StripDuplicator.HasEvent)
        {
            PassOn(EventKinds.Down, eventData);
            return;
        }

        longPressRoutine = StartRoutine(WaitForLongPress());
        pointerDownEvent = eventData;
        if (ZIBInterface.Instance is { HasHelpAssistent: true })
            spinner = SpinnerFactory.Instance.StartLongPressSpinner(eventData.Position, LongPressTime);
    }

    public void OnInitializePotentialDrag(PointerEventData eventData) => initializePotentialDragDownEvent = eventData;

    public void OnPointerUp(PointerEventData eventData)
    {
        if (longPressActivated)
        {
            DiscardDownEvents();
        }
        else
        {
            if (InteractionLifespan.CurrentInteraction is DuplicationInteraction)
                initializePotentialDragDownEvent = null;
            FlushDownEvents();
            PassOn(EventKinds.Up, eventData);
        }

        CancelLongPressRoutine();
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (longPressActivated)
            eventData.IsUsed = true;
        else
            PassOn(EventKinds.Click, eventData);
        longPressActivated = false;
    }

    public void OnBeginDrag(PointerEventData eventData)
    {
        FlushDownEvents();
        CancelLongPressRoutine();
        longPressActivated = false;
        if (!StripDuplicator.HasEvent)
            PassOn(EventKinds.BeginDrag, eventData);
    }

    public void OnDrag(PointerEventData eventData) => PassOn(EventKinds.Drag, eventData);

    public void OnEndDrag(PointerEventData eventData) => PassOn(EventKinds.EndDrag, eventData);

    public void FlushDownEvents()
    {
        if (pointerDownEvent is { } down)
            PassOn(EventKinds.Down, down);
        if (initializePotentialDragDownEvent is { } potentialDrag)
            PassOn(EventKinds.PotentialDrag, potentialDrag);
        DiscardDownEvents();
    }

    public void DiscardDownEvents() => pointerDownEvent = initializePotentialDragDownEvent = null;

    public void CancelLongPressRoutine()
    {
        StopRoutine(longPressRoutine);
        longPressRoutine = null;
        ReleaseSpinner();
    }

    protected override void OnDisabled() => CancelLongPressRoutine();

    private void ReleaseSpinner()
    {
        spinner?.StopAndReleaseSpinnerToPool();
        spinner = null;
    }

    private void PassOn(EventKind kind, PointerEventData eventData) => kind.SendUpwards(Object.Parent, eventData);

    private IEnumerator WaitForLongPress()
    {
        yield return Pause.Seconds(LongPressTime);

        longPressActivated = true;
        longPressRoutine = null;

        // The finger may stay down, and the ring would lie over the help.
        ReleaseSpinner();
        ZIBInterface.Instance?.HelpAssistanceRequest(HelpId);
    }
}
