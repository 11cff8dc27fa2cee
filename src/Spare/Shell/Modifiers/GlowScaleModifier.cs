using System.Numerics;

namespace Halix;

/// <summary>Scales along some axes only.</summary>
public sealed class GlowScaleModifier : FactorModifier
{
    /// <summary>An axis that is 0 here keeps a scale of 1.</summary>
    [Authored]
    public Vector3 Constrain { get; set; }

    protected override void Write(float value) =>
        Transform.LocalScale = new Vector3(Constrain.X == 0 ? 1 : value, Constrain.Y == 0 ? 1 : value, Constrain.Z == 0 ? 1 : value);
}
