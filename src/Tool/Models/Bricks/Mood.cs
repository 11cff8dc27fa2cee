using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>What changes on a brick's surface while the brick stays where it is.</summary>
/// <param name="Light">The colour of the hub's light; white when none is given.</param>
/// <param name="A">The angle of the hub's motor A in degrees: its eye rolls along.</param>
internal readonly record struct Mood(bool EyesShut = false, Vector3? Light = null, float A = 0, float B = 0);
