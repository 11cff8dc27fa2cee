namespace Programming;

public abstract class BackgroundWithParametersSpriteSet : BackgroundSpriteSet
{
    /// <summary>One for each parameter.</summary>
    public List<Sprite?> ParameterSprites { get; } = [];
}
