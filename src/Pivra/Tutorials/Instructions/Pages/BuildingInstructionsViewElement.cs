using BuildingInstructions.Data;

namespace Halix;

/// <param name="illustration">None for a sign.</param>
public readonly record struct BuildingInstructionsViewElement(Sprite? illustration, Element? biElement);
