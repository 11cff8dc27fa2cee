/*
 * Selects one of the three numbers, in dimensions and formulas alike.
 */
namespace Modules.SnapSystem;

public enum SnapPointDimensionComponent
{
    Side1 = 0,
    Side2 = 1,
    Depth = 2,
}
