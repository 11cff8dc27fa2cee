/*
 * Holds three sprites, each of which may be null, as a record that compares by value.
 */
namespace Programming;

public sealed record OperatorBackgroundSpriteSet(Sprite? OutputSprite, Sprite? LeftInputSprite, Sprite? RightInputSprite) : BackgroundSpriteSet;
