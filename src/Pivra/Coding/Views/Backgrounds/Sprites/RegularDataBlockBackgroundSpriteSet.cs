/*
 * Keeps one output sprite, possibly null and fixed at construction, beside what its base holds.
 */
namespace Programming;

public sealed class RegularDataBlockBackgroundSpriteSet(Sprite? outputSprite) : BackgroundWithParametersSpriteSet
{
    public Sprite? OutputSprite { get; } = outputSprite;
}
