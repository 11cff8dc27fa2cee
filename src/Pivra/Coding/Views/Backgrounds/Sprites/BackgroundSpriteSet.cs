namespace Programming;

/// <summary>The pictures that the background of a block is made of.</summary>
public interface BackgroundSpriteSet;
