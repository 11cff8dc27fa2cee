/*
 * Adds nothing to its base but a type of its own, from which
 * StretchableEnclosingInstructionBackgroundSpriteSet derives.
 */
namespace Programming;

public class InstructionBackgroundSpriteSet : BackgroundWithParametersSpriteSet;
