/*
 * Compares vectors axis by axis, so each must be close, and copies one with another Z.
 */
using System.Numerics;

namespace Modules.Common.Extensions;

public static class VectorExtensions
{
    public static bool Approximately(this Vector3 a, Vector3 b) =>
        a.X.Approximately(b.X) && a.Y.Approximately(b.Y) && a.Z.Approximately(b.Z);

    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };
}
