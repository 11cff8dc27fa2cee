using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem;

/// <summary>How one number of a snap point's dimensions follows from those of other points.</summary>
public abstract class SnapPointFormula
{
    public static implicit operator SnapPointFormula(float value) => new Constant(value);

    public static SnapPointFormula operator +(SnapPointFormula a, SnapPointFormula b) => new Sum(a, b);

    public abstract float Evaluate(SnapPoint sp, FormulaEnvironment env);

    /// <summary>Whether the value depends on what the point is connected to.</summary>
    public abstract bool DependsOnPeer();

    /// <summary>Whether the value depends on another snap point of the same block.</summary>
    public abstract bool DependsOnFellowSnapPoint(SnapPoint fellow);
}
