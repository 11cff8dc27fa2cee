using System.Numerics;

namespace Programming;

/// <summary>Two fingers spread the canvas or press it together.</summary>
internal sealed class ZoomInteraction(Vector2 p1, Vector2 p2) : InteractionLifespan
{
    public override void BeginLifespan() => CameraManager.Instance.StopAnimation();

    public override void EndLifespan() => CameraManager.Instance.AdjustCamera();

    public void HandleEvent(Vector2 newP1, Vector2 newP2)
    {
        CameraManager.Instance.ZoomBy(p1, p2, newP1, newP2);
        (p1, p2) = (newP1, newP2);
    }
}
