using System.Globalization;

namespace Modules.SnapSystem;

/// <summary>
/// How much room a snap point takes, in canvas units: along its block's edge on either side of the attach point, and
/// away from the edge. The default value is invalid: not computed yet.
/// </summary>
public readonly record struct SnapPointDimension(float Side1, float Side2, float Depth)
{
    public bool Valid { get; } = true;

    public float Total => Side1 + Side2;

    public float Component(SnapPointDimensionComponent component) => component switch
    {
        SnapPointDimensionComponent.Side1 => Side1,
        SnapPointDimensionComponent.Side2 => Side2,
        SnapPointDimensionComponent.Depth => Depth,
        _ => throw new ArgumentException(component.ToString()),
    };

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"Dimensions{{valid={Valid} s1={Side1} s2={Side2} d={Depth}}}");
}
