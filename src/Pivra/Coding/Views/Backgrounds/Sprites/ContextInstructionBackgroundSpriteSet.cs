namespace Programming;

/// <summary>For frames that can change their colour.</summary>
public sealed class ContextInstructionBackgroundSpriteSet : InstructionBackgroundSpriteSet;
