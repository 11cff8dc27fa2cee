namespace Engine.Drawing.Texts;

/// <summary>The glyphs from the first up to the end, without the white space that hangs over at the end. Lengths are shares of the font size.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Ascent, float Descent, float Gap);
