using System.Numerics;

namespace Kivo.Nodra;

public static partial class Utilities
{
    private const float MeasuringDistance = 20;

    /// <summary>Around all bodies of an object and below it, inactive ones too. It must have one.</summary>
    public static Box GetAABounds(EngineObject go) => BoundsOf(go, withInactive: true);

    public static Box GetCombinedBounds(IEnumerable<EngineObject> objs) => objs.Select(GetAABounds).Union();

    /// <param name="offset">From the box's centre to the object's position, while the object isn't turned.</param>
    public static Box GetObjectBoundsWithOffset(EngineObject go, out Vector3 offset)
    {
        var rotation = go.Transform.LocalRotation;
        go.Transform.Rotation = Quaternion.Identity;
        offset = go.Transform.Position - GetAABounds(go).Center;
        go.Transform.LocalRotation = rotation;
        return GetAABounds(go);
    }

    public static Vector3[] GetBoundsCorners(Box bounds) =>
    [
        .. from x in new[] { bounds.Min.X, bounds.Max.X }
           from y in new[] { bounds.Min.Y, bounds.Max.Y }
           from z in new[] { bounds.Min.Z, bounds.Max.Z }
           select new Vector3(x, y, z),
    ];

    /// <summary>A place on a sphere.</summary>
    /// <param name="angleXY">Degrees above the level of the centre.</param>
    /// <param name="angleXZ">Degrees around it, from the z axis towards x.</param>
    public static Vector3 CalculatePosition(float angleXY, float angleXZ, float zoomDistance, Vector3 center)
    {
        var (up, outwards) = float.SinCos(float.DegreesToRadians(angleXY));
        var (x, z) = float.SinCos(float.DegreesToRadians(angleXZ));
        return center + new Vector3(x * outwards, up, z * outwards) * zoomDistance;
    }

    /// <summary>From how far the box fits on the screen, when it is seen from these angles. The camera stays where it is.</summary>
    public static float GetBoundsDistance(Box bounds, Camera camera, float targetXY, float targetXZ)
    {
        var eye = camera.Transform;
        var placement = (eye.LocalPosition, eye.LocalRotation);
        eye.Position = CalculatePosition(targetXY, targetXZ, MeasuringDistance, bounds.Center);
        eye.Rotation = Facing(bounds.Center - eye.Position);

        var seen = Boxes.Around(GetBoundsCorners(bounds).Append(bounds.Center).Select(camera.WorldToScreen));
        var size = Vector3.Distance(camera.ScreenToWorld(seen.Min with { Y = seen.Max.Y }), camera.ScreenToWorld(seen.Min with { X = seen.Max.X }));
        (eye.LocalPosition, eye.LocalRotation) = placement;

        var halfAngleAcross = MathF.Atan(MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2) * camera.Aspect);
        return size / 2 / MathF.Tan(halfAngleAcross / 2);
    }

    public static float ComputeOrthoCameraBoundsDistance(Box groupBounds, Camera cam) =>
        MathF.Max(groupBounds.Size.X, MathF.Max(groupBounds.Size.Y, groupBounds.Size.Z)) / MathF.Sin(float.DegreesToRadians(cam.FieldOfView) / 1.5f) * 0.75f;

    /// <summary>Whether all of the box, scaled around its centre, is in view. Cameras see from their own place on, without a far end.</summary>
    public static bool AreBoundsWithinFrustrum(Box b, Camera cam, float scale) =>
        GetBoundsCorners(b with { Size = b.Size * scale }).All(corner => cam.WorldToViewport(corner) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 });

    private static Box BoundsOf(EngineObject top, bool withInactive) => top.GetComponentsInChildren<MeshRenderer>(withInactive).Select(renderer => renderer.bounds).Union();

    private static Quaternion Facing(Vector3 way) => Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Atan2(way.Y, float.Hypot(way.X, way.Z)), 0);
}
