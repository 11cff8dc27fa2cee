/*
 * Builds a text field as a frame with a clipped opening, in which the marks, the text and the hint
 * lie, and hands these to the InputField or subclass that runs it.
 */
using Engine.Ui.Controls;

namespace Cardboard;

public static class Fields
{
    /// <param name="hint">Shown while it is empty.</param>
    public static InputField Field(this Component parent, string name, string hint = "", int lines = 1) => parent.Field<InputField>(name, hint, lines);

    public static T Field<T>(this Component parent, string name, string hint = "", int lines = 1) where T : InputField, new()
    {
        const float lineHeight = 26;
        var lettering = lines > 1 ? Letters.Body.FromTop : Letters.Body.OneLine;
        // Sizes.Line already holds the first line, so only further ones add height: three lines
        // make it 2 * 26 = 52 higher.
        var frame = parent.Child(name).Sliced("Field").Sized(width: 320, height: Sizes.Line + (lines - 1) * lineHeight).AtLeast(width: 120);
        var opening = frame.Place("Opening").Stretch(left: Sizes.Gap, right: Sizes.Gap, top: 12, bottom: 10).Clipping();
        var marks = opening.Add<TextMarks>("Marks").Stretch().Tinted(Paints.Blue);
        // Text and hint share one lettering apart from the colour, so both start at the same
        // place.
        var text = opening.Text("Text", "", lettering.Unshrinking);
        var placeholder = opening.Text("Hint", hint, lettering.In(Paints.FaintInk));

        return frame.With<T>(field =>
        {
            field.IsMultiLine = lines > 1;
            field.Label = text;
            field.Placeholder = placeholder;
            field.Marks = marks;
        });
    }
}
