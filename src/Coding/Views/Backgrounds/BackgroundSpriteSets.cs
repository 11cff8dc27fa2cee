namespace Programming;

/// <summary>The pictures that the background of a block is made of.</summary>
public interface BackgroundSpriteSet;

public abstract class BackgroundWithParametersSpriteSet : BackgroundSpriteSet
{
    /// <summary>One for each parameter.</summary>
    public List<Sprite?> ParameterSprites { get; } = [];
}

public class InstructionBackgroundSpriteSet : BackgroundWithParametersSpriteSet;

/// <summary>For frames that can change their colour.</summary>
public sealed class ContextInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;

public sealed record OperatorBackgroundSpriteSet(Sprite? OutputSprite, Sprite? LeftInputSprite, Sprite? RightInputSprite) : BackgroundSpriteSet;

public sealed class RegularDataBlockBackgroundSpriteSet(Sprite? outputSprite) : BackgroundWithParametersSpriteSet
{
    public Sprite? OutputSprite { get; } = outputSprite;
}

/// <summary>For loops.</summary>
public sealed class StretchableEnclosingInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;
