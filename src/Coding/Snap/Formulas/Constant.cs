/*
 * Yields the same number for whatever point and environment, and so depends on no other point.
 */
using System.Globalization;

namespace Modules.SnapSystem.Formula;

internal sealed class Constant(float value) : SnapPointFormula
{
    public override float Evaluate(SnapPoint sp, FormulaEnvironment env) => value;

    public override bool DependsOnPeer() => false;

    public override bool DependsOnFellowSnapPoint(SnapPoint fellow) => false;

    /// <summary>
    /// Gives C62.5 under any culture, never C62,5.
    /// </summary>
    public override string ToString() => "C" + value.ToString(CultureInfo.InvariantCulture);
}
