namespace Programming;

/// <summary>For loops.</summary>
public sealed class StretchableEnclosingInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;
