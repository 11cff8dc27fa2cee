namespace Halix;

/// <summary>A modifier that a panel plays, from its start, to show or to hide.</summary>
/// <param name="Delay">In seconds; 0 leaves it to the modifier's own.</param>
public readonly record struct VisibilityModifier(UIModifier Modifier, bool Reverse = false, float Delay = 0);
