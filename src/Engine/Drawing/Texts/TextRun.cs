namespace Engine.Drawing.Texts;

/// <summary>Neighbouring characters of one font, style and direction.</summary>
/// <param name="LineFace">The font that the text asks for, which sets the height of the line even where another one stands in.</param>
internal sealed record TextRun(FontFace Face, FontFace LineFace, SpanStyle Style, bool IsRightToLeft);
