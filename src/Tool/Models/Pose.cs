using System.Collections.Immutable;
using System.Numerics;

namespace Tool.Models;

/// <summary>How a model holds itself at one moment.</summary>
/// <param name="Angles">Degrees by the names of groups; one that isn't named stands as it was built.</param>
/// <param name="Light">The colour of the hub's light.</param>
internal sealed record Pose(ImmutableDictionary<string, float> Angles, bool EyesShut = false, Vector3? Light = null)
{
    public static readonly Pose AsBuilt = new(ImmutableDictionary<string, float>.Empty);

    public Pose With(string group, float degrees) => this with { Angles = Angles.SetItem(group, degrees) };
}
