using System.Numerics;

namespace Halix;

/// <summary>Keeps a rectangle that is turned by a quarter as long as its parent is wide.</summary>
public sealed class UIRotationFitter : UiComponent
{
    private const float Tolerance = 1e-5f;

    protected override void OnLateUpdate()
    {
        var ownRight = Vector3.Transform(Vector3.UnitX, Transform.LocalRotation);
        if (MathF.Abs(ownRight.X) < Tolerance && Transform.Parent is RectTransform parent)
            RectTransform.SizeDelta = new Vector2(0, parent.Width);
    }
}
