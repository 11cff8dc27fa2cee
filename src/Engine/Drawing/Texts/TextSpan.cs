namespace Engine.Drawing.Texts;

/// <summary>A style that holds from a character on, up to the next span.</summary>
internal readonly record struct TextSpan(int Start, SpanStyle Style);
