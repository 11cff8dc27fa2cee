/*
 * Stores computed dimensions on the snap point itself, in CurrentDimensions.
 */
namespace Modules.SnapSystem.Formula;

public abstract class WriteableFormulaEnvironment : FormulaEnvironment
{
    public void RememberSnapPointDimensions(SnapPoint sp, SnapPointDimension dims) => sp.CurrentDimensions = dims;
}
