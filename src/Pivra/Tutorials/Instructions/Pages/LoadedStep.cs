namespace Halix;

/// <param name="Index">The page's place in its document, from 0.</param>
public readonly record struct LoadedStep(int Index, BuildingInstructionsViewContent Content);
