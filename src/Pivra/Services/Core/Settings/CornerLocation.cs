/*
 * Names the four corners from which CoreConfiguration picks where the start button spawns.
 */
namespace Kivo.Core.Configuration;

public enum CornerLocation
{
    LowerLeft,
    LowerRight,
    UpperLeft,
    UpperRight,
}
