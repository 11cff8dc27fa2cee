using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>A scroll view that tells how far it was dragged, and can be sent to a place.</summary>
public sealed class ScrollRectWithEvents : ScrollView
{
    private const double MoveSeconds = 0.1;

    private Vector2 beginDragPosition;

    /// <summary>Tells how far the content has moved since the drag began.</summary>
    public event Action<PointerEventData, Vector2>? OnEndDragEvent;

    public override void OnBeginDrag(PointerEventData eventData)
    {
        beginDragPosition = Content!.AnchoredPosition;
        base.OnBeginDrag(eventData);
    }

    public override void OnEndDrag(PointerEventData eventData)
    {
        base.OnEndDrag(eventData);
        OnEndDragEvent?.Invoke(eventData, Content!.AnchoredPosition - beginDragPosition);
    }

    public void AnimateToPosition(Vector2 newAnchoredPosition, Action? onAnimationComplete) =>
        StartRoutine(AnimatePosition(newAnchoredPosition, onAnimationComplete));

    public IEnumerator AnimatePosition(Vector2 newAnchoredPosition, Action? onAnimationComplete)
    {
        var (startTime, start) = (World.Clock.Time, Content!.AnchoredPosition);
        for (var progress = 0f; progress < 1;)
        {
            progress = (float)Math.Min((World.Clock.Time - startTime) / MoveSeconds, 1);
            StopMovement();
            Content.AnchoredPosition = Vector2.Lerp(start, newAnchoredPosition, progress);
            yield return null;
        }

        onAnimationComplete?.Invoke();
    }
}
