namespace Programming;

public sealed partial class BlockCategoryColorLibrary
{
    /// <summary>The four tones of a tile.</summary>
    /// <param name="Name">The set that it really is: the one asked for may have been missing.</param>
    /// <param name="TopColor">Of what faces up.</param>
    /// <param name="BottomColor">Of what lies lower: most of the tile.</param>
    /// <param name="HighlightColor">Of the edge that catches the light.</param>
    /// <param name="ShadowColor">Of the edge that lies in its own shade.</param>
    public readonly record struct ColorSet(string Name, Color TopColor, Color BottomColor, Color HighlightColor, Color ShadowColor);
}
