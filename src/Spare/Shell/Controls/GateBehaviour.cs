using System.Collections;

namespace Halix;

/// <summary>Opens, once and for good, when its handle is pulled far enough down, or is tapped.</summary>
public sealed class GateBehaviour : Component
{
    /// <summary>The number by which its animator shows the pull: 1 where the gate opens.</summary>
    public const string HandleValue = "HandleValue";

    public Action? onDragBegin;
    public Action? onDragCompleted;

    private bool _isComplete;
    private bool _isDragging;
    private float _lastPos;
    private float _currentDragValue;
    private Routine? opening;

    /// <summary>As high as the screen; pulls are measured in its units.</summary>
    [Authored]
    public RectTransform Canvas { get; set; } = null!;

    [Authored]
    public Animator Animator { get; set; } = null!;

    [Authored]
    public GateHandle GateHandle { get; set; } = null!;

    /// <summary>How long a pull opens it.</summary>
    [Authored]
    public float DragCompletionValue { get; set; } = 1;

    /// <summary>The way a frame by which the handle goes back when it is let go, and down after a tap.</summary>
    [Authored]
    public float ReturnSnapSpeed { get; set; } = 0.25f;

    private bool IsOpening => opening is { IsDone: false };

    /// <summary>As a tap does.</summary>
    public void OpenDoor()
    {
        if (!_isDragging && !_isComplete && !IsOpening)
            opening = StartRoutine(DoOpen());
    }

    protected override void OnCreated()
    {
        GateHandle.onBeginDrag += BeginDrag;
        GateHandle.onDrag += Drag;
        GateHandle.onEndDrag += EndDrag;
        GateHandle.onClicked += OpenDoor;
        GateHandle.Enabled = Enabled;
    }

    protected override void OnEnabled() => GateHandle.Enabled = !_isComplete;

    protected override void OnDisabled() => GateHandle.Enabled = _isDragging = false;

    protected override void OnDestroyed()
    {
        GateHandle.onBeginDrag -= BeginDrag;
        GateHandle.onDrag -= Drag;
        GateHandle.onEndDrag -= EndDrag;
        GateHandle.onClicked -= OpenDoor;
    }

    protected override void OnUpdate()
    {
        if (!_isDragging && !_isComplete && !IsOpening)
            Pull(-Math.Clamp(_currentDragValue, -ReturnSnapSpeed, ReturnSnapSpeed));
    }

    private void BeginDrag(PointerEventData pointer)
    {
        if (IsOpening)
            return;

        _isDragging = true;
        _lastPos = HeightOf(pointer);
        _currentDragValue = 0;
        onDragBegin?.Invoke();
    }

    private void Drag(PointerEventData pointer)
    {
        if (!_isDragging)
            return;

        var pos = HeightOf(pointer);
        Pull(_lastPos - pos);
        _lastPos = pos;
        CheckCompletion();
    }

    private void EndDrag(PointerEventData pointer) => _isDragging = false;

    private IEnumerator DoOpen()
    {
        float before;
        do
        {
            before = _currentDragValue;
            Pull(ReturnSnapSpeed);
            yield return null;
        }
        while (before < DragCompletionValue);

        CheckCompletion();
    }

    private float HeightOf(PointerEventData pointer) => Canvas.Height / World.Screen.Height * pointer.Position.Y;

    private void Pull(float way)
    {
        _currentDragValue += way;
        Animator.SetFloat(HandleValue, _currentDragValue / DragCompletionValue);
    }

    private void CheckCompletion()
    {
        if (_currentDragValue < DragCompletionValue)
            return;

        _isComplete = true;
        GateHandle.Enabled = false;
        onDragCompleted?.Invoke();
    }
}
