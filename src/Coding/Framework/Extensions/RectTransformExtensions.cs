/*
 * Measures an element by its four world corners, which are reduced to an upright rectangle by
 * CreateRect. GetScreenSpaceRect projects the corners through the camera first, and
 * GetViewPortRect divides that result by the camera's pixel area. A turned element therefore gets
 * a rectangle larger than itself.
 */
using System.Numerics;

namespace Modules.Common.Extensions;

/// <summary>The upright rectangle around an element's corners, in different spaces.</summary>
public static class RectTransformExtensions
{
    public static Rect GetWorldSpaceRect(this RectTransform transform)
    {
        Span<Vector3> fourCornerArray = stackalloc Vector3[4];
        transform.GetWorldCorners(fourCornerArray);
        return CreateRect(fourCornerArray);
    }

    /// <summary>In shares of the camera's view.</summary>
    public static Rect GetViewPortRect(this RectTransform transform, Camera camera)
    {
        var seen = transform.GetScreenSpaceRect(camera);
        var view = camera.PixelRect;
        // With a view at (100, 0) of size (800, 600), an element seen at (300, 150) of size (400,
        // 300) gives position (0.25, 0.25) and size (0.5, 0.5). Nothing is clamped: parts outside
        // the view give shares below 0 or above 1.
        return new Rect((seen.Position - view.Position) / view.Size, seen.Size / view.Size);
    }

    /// <summary>In pixels.</summary>
    public static Rect GetScreenSpaceRect(this RectTransform transform, Camera camera)
    {
        Span<Vector3> fourCornerArray = stackalloc Vector3[4];
        transform.GetWorldCorners(fourCornerArray);
        // The loop variable is a reference, so each projected corner replaces the world corner in
        // the buffer.
        foreach (ref var corner in fourCornerArray)
            corner = camera.WorldToScreen(corner);
        return CreateRect(fourCornerArray);
    }

    /// <summary>
    /// Drops Z and expects at least four corners.
    /// </summary>
    private static Rect CreateRect(ReadOnlySpan<Vector3> fourCornerArray)
    {
        Span<Vector2> flat = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
            flat[i] = new Vector2(fourCornerArray[i].X, fourCornerArray[i].Y);
        return Rect.Around(flat);
    }
}
