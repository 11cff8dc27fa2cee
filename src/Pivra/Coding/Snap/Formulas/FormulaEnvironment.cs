namespace Modules.SnapSystem.Formula;

/// <summary>Where dimension formulas are evaluated.</summary>
public abstract class FormulaEnvironment : SnappingEnvironment
{
    public abstract float GetValueOf(SnapPoint sp, SnapPointDimensionComponent component);

    /// <summary>Always computes the point's own dimensions afresh, from those of other points as <see cref="GetValueOf"/> gives them.</summary>
    public SnapPointDimension Evaluate(SnapPoint sp) => sp.DimensionFormula.Evaluate(sp, this);
}
