/*
 * Adds storing of computed dimensions, by default on the snap point itself.
 */
namespace Modules.SnapSystem.Formula;

public abstract class WriteableFormulaEnvironment : FormulaEnvironment
{
    public virtual void RememberSnapPointDimensions(SnapPoint sp, SnapPointDimension dims) => sp.CurrentDimensions = dims;
}
