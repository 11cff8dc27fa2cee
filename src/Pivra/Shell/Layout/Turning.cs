/*
 * Makes quaternions from degrees about the z axis; SetZRotation replaces the whole local rotation,
 * tilts about x or y included.
 */
using System.Numerics;

namespace Halix;

internal static class Turning
{
    /// <summary>In the plane of the screen, counter-clockwise.</summary>
    public static Quaternion By(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));

    public static void SetZRotation(this Transform transform, float degrees) => transform.LocalRotation = By(degrees);
}
