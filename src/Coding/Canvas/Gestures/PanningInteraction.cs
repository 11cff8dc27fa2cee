using System.Numerics;

namespace Programming;

/// <summary>A pointer holds the canvas and moves it.</summary>
internal sealed class PanningInteraction(int pointerID, Vector2 position) : InteractionLifespan
{
    private Vector2 previousPosition = position;

    public override void BeginLifespan() => CameraManager.Instance.StopAnimation();

    public override void EndLifespan() => CameraManager.Instance.AdjustCamera();

    public void HandleEvent(PointerEventData eventData)
    {
        if (eventData.PointerId != pointerID)
            return;

        var way = eventData.Position - previousPosition;
        previousPosition = eventData.Position;
        CameraManager.Instance.PanBy(-way);
    }
}
