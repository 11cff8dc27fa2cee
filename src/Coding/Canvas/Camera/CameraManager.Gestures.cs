using System.Numerics;

namespace Programming;

public sealed partial class CameraManager
{
    private const float MostZoomByStep = 0.035f;
    private const float ZoomSpeedModifier = 28;
    private const float ClosestZoomEver = 0.5f;
    private const float ZoomTranslationSpeed = 2;
    private const float PanResistance = 2.5f;

    private float lastZoomOffsetPct;

    /// <summary>What is left of a step by how far the camera has gone beyond its limits.</summary>
    [Authored]
    public Curve DecelerationCurve { get; set; } = new(new CurveKey(0, 1, -4, -4), new CurveKey(0.5f, 0.15f, -0.15f, -0.15f), new CurveKey(2.5f, 0));

    /// <summary>What becomes of a step that leads back from there.</summary>
    [Authored]
    public Curve AccelerationCurve { get; set; } = Curve.Linear(0, 1, 1, 2);

    /// <summary>Whether zoom gestures are ignored.</summary>
    public bool LockZoom { get; set; }

    /// <summary>Whether pan gestures are ignored.</summary>
    public bool LockPan { get; set; }

    public float GetDecelerationValue(float x) => DecelerationCurve.At(x);

    public float GetAccelerationValue(float x) => AccelerationCurve.At(x);

    /// <param name="delta">In pixels.</param>
    public void PanBy(Vector2 delta)
    {
        if (LockPan)
            return;

        var overshoot = Vector2.Clamp(Vector2.Abs(Flat(TargetPositionOffset)) / ScreenSize, Vector2.Zero, Vector2.One) * PanResistance;
        var way = delta * PixelsToWorld * new Vector2(GetDecelerationValue(overshoot.X), GetDecelerationValue(overshoot.Y));
        CurrentPosition += new Vector3(way, 0);
        ClampPosition(setDirectly: false);
    }

    /// <param name="diff">Above 0 shows more of the canvas.</param>
    public void ZoomBy(float diff)
    {
        if (diff == 0 || LockZoom)
            return;

        var step = Math.Clamp(diff, -MostZoomByStep, MostZoomByStep) * ResistanceToZoom();
        CurrentZoom = MathF.Max(CurrentZoom + (step * ZoomSpeedModifier), ClosestZoomEver);
        ClampZoom(setDirectly: false);
    }

    /// <summary>Follows two fingers from their old places, in pixels, to their new ones.</summary>
    public void ZoomBy(Vector2 oldP1, Vector2 oldP2, Vector2 newP1, Vector2 newP2)
    {
        if (LockZoom)
            return;

        var screen = World.Screen.Size;
        var zoomBefore = CurrentZoom;
        ZoomBy((Vector2.DistanceSquared(oldP1, oldP2) - Vector2.DistanceSquared(newP1, newP2)) / (screen.Y * screen.Y));

        // Zooming in leads towards the point between the fingers. Only the zoom is told.
        var fromCenter = (ZoomInteractionHandler.Instance.InitialScreenMidPoint - (screen / 2)) / screen;
        fromCenter.Y *= TallnessOf(ProgrammingCamera.Aspect);
        Transform.Position += new Vector3(fromCenter * ZoomTranslationSpeed * (zoomBefore - CurrentZoom), 0);
    }

    /// <summary>Damps a zoom that leads out of its range, and speeds up one that leads back.</summary>
    private float ResistanceToZoom()
    {
        var offset = TargetZoomOffset;
        var offsetPct = offset < 0 ? -offset / MaxZoom : 2 * offset / ActiveMinZoom;
        var (before, now) = (lastZoomOffsetPct, MathF.Min(offsetPct, 1));
        lastZoomOffsetPct = offsetPct;
        if (before < offsetPct)
            return GetDecelerationValue(now);
        return offsetPct > 0 ? GetAccelerationValue(now) : 1;
    }
}
