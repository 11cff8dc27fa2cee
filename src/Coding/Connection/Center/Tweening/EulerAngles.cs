using System.Numerics;

namespace Modules.ConnectionCenter.Tweening;

/// <summary>A rotation as degrees about z, then x, then y.</summary>
internal static class EulerAngles
{
    public static Quaternion ToRotation(Vector3 degrees)
    {
        var radians = Vector3.DegreesToRadians(degrees);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <returns>Each from 0 up to 360.</returns>
    public static Vector3 Of(Quaternion rotation)
    {
        var turn = Matrix4x4.CreateFromQuaternion(rotation);
        return new Vector3(
            Degrees(MathF.Asin(Math.Clamp(-turn.M32, -1, 1))), Degrees(MathF.Atan2(turn.M31, turn.M33)), Degrees(MathF.Atan2(turn.M12, turn.M22)));
    }

    /// <summary>Rounded, so that a whole turn reads as 0 and never as 359.9999.</summary>
    private static float Degrees(float radians) => (MathF.Round(float.RadiansToDegrees(radians), 2) + 360) % 360;
}
