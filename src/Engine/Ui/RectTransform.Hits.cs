using System.Numerics;
using Engine.Cameras;
using Engine.Geometry;

namespace Engine.Ui;

public sealed partial class RectTransform
{
    /// <summary>Writes bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var matrix = LocalToWorld;
        corners[0] = Vector3.Transform(new Vector3(rect.XMin, rect.YMin, 0), matrix);
        corners[1] = Vector3.Transform(new Vector3(rect.XMin, rect.YMax, 0), matrix);
        corners[2] = Vector3.Transform(new Vector3(rect.XMax, rect.YMax, 0), matrix);
        corners[3] = Vector3.Transform(new Vector3(rect.XMax, rect.YMin, 0), matrix);
    }

    /// <summary>Finds the point of its plane that lies under a point of the screen.</summary>
    /// <param name="camera">Through which it is seen; none when its canvas lies over the screen.</param>
    /// <returns>False when it is seen from the edge, is behind the camera, or has no size left.</returns>
    public bool TryScreenToLocal(Vector2 screenPoint, Camera? camera, out Vector2 local) =>
        TryHit(Camera.RayAt(screenPoint, camera), out local, out _);

    public bool ContainsScreenPoint(Vector2 screenPoint, Camera? camera) =>
        TryScreenToLocal(screenPoint, camera, out var local) && Rect.Contains(local);

    /// <summary>Finds the point of its plane that a ray goes through.</summary>
    internal bool TryHit(in Ray ray, out Vector2 local, out float distance)
    {
        var matrix = LocalToWorld;
        var right = new Vector3(matrix.M11, matrix.M12, matrix.M13);
        var up = new Vector3(matrix.M21, matrix.M22, matrix.M23);
        var normal = Vector3.Cross(right, up);
        var slope = Vector3.Dot(ray.Direction, normal);
        distance = Vector3.Dot(matrix.Translation - ray.Origin, normal) / slope;
        local = default;
        if (slope == 0 || (distance < 0 && !ray.IsLine))
            return false;

        var across = ray.PointAt(distance) - matrix.Translation;
        local = new Vector2(Vector3.Dot(Vector3.Cross(across, up), normal), Vector3.Dot(Vector3.Cross(right, across), normal)) / normal.LengthSquared();
        return true;
    }
}
