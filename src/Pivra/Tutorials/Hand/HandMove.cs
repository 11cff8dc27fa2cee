using System.Numerics;

namespace Halix;

/// <summary>A drag as the hand shows it.</summary>
/// <param name="Grip">From the block's left snap point to the finger when it is let go, in the block's units; none where it doesn't snap.</param>
public sealed record HandMove(string BlockType, HandSpot From, HandSpot To, bool IsFromPalette, Vector2? Grip = null);
