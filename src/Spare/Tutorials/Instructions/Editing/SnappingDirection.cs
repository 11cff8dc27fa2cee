/*
 * Names the edge that two elements have in common after a snap.
 */
namespace BuildingInstructions.UI;

public enum SnappingDirection
{
    Top = 0,
    Left = 1,
    Right = 2,
    Bottom = 3,
}
