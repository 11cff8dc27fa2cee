using System.Numerics;

namespace Engine.Ui;

/// <param name="Turn">In radians, as it starts.</param>
/// <param name="Spin">In radians to the second.</param>
internal readonly record struct Particle(Vector2 Start, Vector2 Velocity, float Lifetime, float Turn, float Spin);
