/*
 * Tells apart the two signs that an InformationElement can stand for.
 */
namespace BuildingInstructions.Data;

public enum InformationElementType
{
    EyeWarning = 0,
    RotateBricks = 1,
}
