namespace Halix;

/// <summary>A model that reacts when another is chosen, so many seconds later.</summary>
public readonly record struct ReactionAnimation(ModelType Model, float Delay);
