/*
 * Turns a key stroke into a call on the text editor, which holds the text, caret and selection;
 * nothing is kept here. Shift is passed on to the moves as the wish to select, Control as the wish
 * for whole words. Moves by line go through the layout instead, from the caret to a point and back
 * to a character. Strokes without a case do nothing.
 */
using System.Numerics;
using Engine.Drawing.Texts;
using Engine.Input;

namespace Engine.Ui.Controls;

/// <summary>What keys do to a text that is edited.</summary>
internal static class EditingKeys
{
    private const float FarAside = 100_000;

    /// <param name="lines">The text as it shows, to move up and down in.</param>
    public static void Apply(KeyStroke stroke, TextEditor editor, TextLayout? lines, IClipboard clipboard)
    {
        var (selects, wholeWord) = (stroke.WithShift, stroke.WithControl);
        switch (stroke.Key)
        {
            case KeyCode.Backspace:
                editor.DeleteBackwards(wholeWord);
                break;
            case KeyCode.Delete:
                editor.DeleteForwards(wholeWord);
                break;
            case KeyCode.Enter or KeyCode.KeypadEnter:
                editor.Insert("\n");
                break;
            case KeyCode.Left:
                editor.MoveLeft(wholeWord, selects);
                break;
            case KeyCode.Right:
                editor.MoveRight(wholeWord, selects);
                break;
            // Tested before the plain Home below: with Control the caret goes to the start of the
            // text, without it only along its line.
            case KeyCode.Home when stroke.WithControl:
                editor.MoveTo(0, selects);
                break;
            case KeyCode.End when stroke.WithControl:
                editor.MoveTo(editor.Text.Length, selects);
                break;
            case KeyCode.Up:
                MoveInLines(new Vector2(0, 1));
                break;
            case KeyCode.Down:
                MoveInLines(new Vector2(0, -1));
                break;
            case KeyCode.Home:
                MoveInLines(new Vector2(-FarAside, 0));
                break;
            case KeyCode.End:
                MoveInLines(new Vector2(FarAside, 0));
                break;
            case KeyCode.A when stroke.WithControl:
                editor.Select(0, editor.Text.Length);
                break;
            case KeyCode.C when stroke.WithControl:
                Copy();
                break;
            case KeyCode.X when stroke.WithControl:
                // Copies first, while there is still a selection to read.
                Copy();
                editor.Insert("");
                break;
            case KeyCode.V when stroke.WithControl:
                editor.Insert(clipboard.Text);
                break;
        }

        void Copy()
        {
            // With nothing selected, the clipboard keeps what it has.
            if (editor.Selection.Length > 0)
                clipboard.Text = editor.Selection;
        }

        void MoveInLines(Vector2 way)
        {
            // Without a layout, Up, Down and the plain Home and End do nothing.
            if (lines == null)
                return;
            var caret = lines.CaretAt(editor.Caret);
            // Sideways the way counts in layout units, upwards in caret heights. From a caret 20
            // high centred at (30, 50), Up asks for the character at (30, 70), and Home for the
            // one at (-99970, 50).
            editor.MoveTo(lines.CharacterAt(caret.Center + way * new Vector2(1, caret.Height)), selects);
        }
    }
}
