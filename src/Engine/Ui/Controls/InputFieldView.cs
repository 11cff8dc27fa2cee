/*
 * Puts the editor's text, with any draft spliced in, on the field's label, and shifts the label so
 * that the caret stays within the label's parent. Show sets the text first, because the shift and
 * the marks are measured from the label's lines. FindCaret reads those same lines, so it follows
 * Show. The label's resting position is kept from one call to the next while editing lasts.
 */
using System.Numerics;
using Engine.Geometry;

namespace Engine.Ui.Controls;

/// <summary>Shows the text that is edited, and moves it so that the caret stays in sight.</summary>
internal sealed class InputFieldView(InputField field)
{
    private const float CaretRoom = 3;

    /// <summary>
    /// Where the label lay before editing. The first Show while editing stores it, and the first
    /// one afterwards restores and clears it.
    /// </summary>
    private Vector2? home;

    /// <param name="draft">What an input method is working on at the caret.</param>
    public void Show(TextEditor editor, string draft, bool isCaretLit)
    {
        if (field.Placeholder is { } placeholder)
            placeholder.Enabled = editor.Text.Length + draft.Length == 0;
        if (field.Label is not { } label)
            return;

        if (label.Style.RichText)
            label.Style = label.Style with { RichText = false };
        // The draft enters only the shown text, not the editor's. With "abcd", the caret at 2 and
        // draft "xy", the label reads "abxycd", the caret goes to 4 and the marks span 2 to 4.
        label.Text = editor.Text.Insert(editor.Caret, draft);
        var caret = editor.Caret + draft.Length;
        KeepInSight(label, caret);

        if (!field.IsEditing)
            field.Marks?.Hide();
        else if (draft.Length > 0)
            field.Marks?.Show(label, caret, editor.Caret, caret, isCaretLit);
        else
            field.Marks?.Show(label, caret, editor.Start, editor.End, isCaretLit);
    }

    /// <summary>Where the caret is on the screen, in pixels.</summary>
    public Rect? FindCaret(int caret)
    {
        if (field.Label is not { Canvas: { } canvas } label)
            return null;

        var line = label.Lines.CaretAt(caret);
        var corner = label.RectTransform.Rect.Position;
        return Rect.Around(ToScreen(line.Min + corner), ToScreen(line.Max + corner));

        Vector2 ToScreen(Vector2 local)
        {
            var world = label.RectTransform.PointToWorld(new Vector3(local, 0));
            var seen = canvas.EventCamera?.WorldToScreen(world) ?? world;
            return new Vector2(seen.X, seen.Y);
        }
    }

    private void KeepInSight(Label label, int character)
    {
        var place = label.RectTransform;
        if (!field.IsEditing)
        {
            place.AnchoredPosition = home ?? place.AnchoredPosition;
            home = null;
            return;
        }

        home ??= place.AnchoredPosition;
        if (place.Parent is not RectTransform opening)
            return;

        var room = opening.Rect;
        var shift = place.AnchoredPosition - home.Value;
        // Taking off the shift left by the last call gives the offset as if the label lay at home,
        // so shifts don't add up.
        var toOpening = place.Rect.Position + new Vector2(place.LocalPosition.X, place.LocalPosition.Y) - shift;
        var text = label.Lines.Bounds;
        var caret = label.Lines.CaretAt(character);
        for (var axis = 0; axis < 2; axis++)
        {
            var (start, end) = (text.Min[axis] + toOpening[axis], text.Max[axis] + toOpening[axis] + CaretRoom);
            var (low, high) = (caret.Min[axis] + toOpening[axis], caret.Max[axis] + toOpening[axis] + CaretRoom);
            // The inner clamp leaves no gap at either end of the text; the outer one comes last,
            // so the caret wins. The two tests before them also keep each clamp's limits in order,
            // without which Math.Clamp throws. In a room from 0 to 100, with text from 0 to 150
            // and a caret from 120 to 123, a shift of 0 becomes -23.
            shift[axis] = end - start <= room.Size[axis] || high - low > room.Size[axis]
                ? 0
                : Math.Clamp(Math.Clamp(shift[axis], room.Max[axis] - end, room.Min[axis] - start), room.Min[axis] - low, room.Max[axis] - high);
        }

        place.AnchoredPosition = home.Value + shift;
    }
}
