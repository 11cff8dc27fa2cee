using System.Numerics;

namespace Engine.Drawing.Texts;

/// <param name="Character">Where the characters that it shows begin in the text.</param>
/// <param name="Advance">From it to the next glyph, as a share of the font size; so is the offset.</param>
internal readonly record struct Glyph(ushort Id, int Character, int Run, float Advance, Vector2 Offset);
