namespace Engine.Drawing.Texts;

/// <summary>What tags change within a text.</summary>
/// <param name="Scale">The size as a factor on that of the whole text.</param>
/// <param name="Color">In place of the text's colour.</param>
internal readonly record struct SpanStyle(bool Bold, bool Italic, float Scale, Color? Color, string? Link);
