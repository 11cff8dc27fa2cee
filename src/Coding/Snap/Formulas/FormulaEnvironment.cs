using System.Runtime.CompilerServices;

namespace Modules.SnapSystem.Formula;

/// <summary>Where dimension formulas are evaluated.</summary>
public abstract class FormulaEnvironment : SnappingEnvironment
{
    public abstract float GetValueOf(SnapPoint sp, SnapPointDimensionComponent component);

    /// <summary>Always computes the point's own dimensions afresh, from those of other points as <see cref="GetValueOf"/> gives them.</summary>
    public SnapPointDimension Evaluate(SnapPoint sp)
    {
        // Evaluations nest as deep as strips are long: thousands of blocks need more than one stack.
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack())
            return Task.Run(() => Evaluate(sp)).GetAwaiter().GetResult();

        return sp.DimensionFormula.Evaluate(sp, this);
    }
}
