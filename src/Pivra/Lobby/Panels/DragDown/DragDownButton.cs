using System.Numerics;

namespace Halix;

/// <summary>The handle of a <see cref="DragDownPanel"/>.</summary>
public class DragDownButton : UiComponent, IBeginDragHandler, IDragHandler, IEndDragHandler, IPointerClickHandler
{
    private bool _isInteractable = true;

    /// <summary>Tells the pointer's place on the screen.</summary>
    public event Action<Vector2>? onDragStarted;

    /// <inheritdoc cref="onDragStarted"/>
    public event Action<Vector2>? onDrag;

    public event Action? onDragEnded;

    public event Action? onClicked;

    public bool IsDragging { get; private set; }

    public void SetInteractable(bool interactable) => _isInteractable = interactable;

    public virtual void OnBeginDrag(PointerEventData eventData)
    {
        if (IsDragging || !_isInteractable)
            return;

        IsDragging = true;
        onDragStarted?.Invoke(eventData.Position);
    }

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (_isInteractable)
            onDrag?.Invoke(eventData.Position);
    }

    /// <summary>A drag that has begun also ends, even if the handle was locked meanwhile: the panel would hang half-way.</summary>
    public virtual void OnEndDrag(PointerEventData eventData)
    {
        if (_isInteractable || IsDragging)
            EndDrag();
    }

    public virtual void OnPointerClick(PointerEventData eventData)
    {
        if (_isInteractable && !IsDragging)
            onClicked?.Invoke();
    }

    protected override void OnDisabled()
    {
        if (IsDragging)
            EndDrag();
    }

    private void EndDrag()
    {
        IsDragging = false;
        onDragEnded?.Invoke();
    }
}
