namespace Programming;

/// <summary>The pictures that the background of a block is made of.</summary>
internal interface BackgroundSpriteSet;

internal abstract class BackgroundWithParametersSpriteSet : BackgroundSpriteSet
{
    /// <summary>One for each parameter.</summary>
    public List<Sprite?> ParameterSprites { get; } = [];
}

internal class InstructionBackgroundSpriteSet : BackgroundWithParametersSpriteSet;

/// <summary>For frames that can change their colour.</summary>
internal sealed class ContextInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;

internal sealed record OperatorBackgroundSpriteSet(Sprite? OutputSprite, Sprite? LeftInputSprite, Sprite? RightInputSprite) : BackgroundSpriteSet;

internal sealed class RegularDataBlockBackgroundSpriteSet(Sprite? outputSprite) : BackgroundWithParametersSpriteSet
{
    public Sprite? OutputSprite { get; } = outputSprite;
}

/// <summary>For loops.</summary>
internal sealed class StretchableEnclosingInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;
