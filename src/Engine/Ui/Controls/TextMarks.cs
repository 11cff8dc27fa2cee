/*
 * Remembers the caret and selection handed to Show and paints them from the label's laid-out lines
 * when Draw runs. Draw asks the label for its lines anew, so boxes and caret follow the layout as
 * it is then. After Hide, or once the label is no longer alive, nothing is painted.
 */
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Shows where in a text the caret is and what is selected. It lies over the text's label and moves with it.</summary>
public sealed class TextMarks : Graphic
{
    private readonly List<Rect> boxes = [];
    private Label? label;
    private int caret;
    private int start;
    private int end;
    private bool showsCaret;

    /// <summary>Behind selected text; <see cref="Graphic.Color"/> is the caret's.</summary>
    [Authored]
    public Color SelectionColor
    {
        get;
        set => Set(ref field, value);
    } = new(0.2f, 0.5f, 0.9f, 0.35f);

    [Authored]
    public float CaretWidth
    {
        get;
        set => Set(ref field, value);
    } = 2;

    internal void Show(Label text, int newCaret, int newStart, int newEnd, bool isCaretLit)
    {
        (label, caret, start, end, showsCaret) = (text, newCaret, newStart, newEnd, isCaretLit);
        // Anchors resolve against the parent's rectangle, so the two rectangles coincide only
        // under the same parent. Draw relies on that when it adds the label's corner.
        var (place, model) = (RectTransform, text.RectTransform);
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (model.AnchorMin, model.AnchorMax, model.Pivot);
        (place.SizeDelta, place.AnchoredPosition) = (model.SizeDelta, model.AnchoredPosition);
        MarkChanged();
    }

    internal void Hide()
    {
        label = null;
        MarkChanged();
    }

    protected internal override void Draw(Painter painter, float opacity)
    {
        if (!label.IsAlive())
            return;

        var lines = label.Lines;
        var corner = label.RectTransform.Rect.Position;
        // The list is reused from draw to draw, so boxes of an earlier selection must go first.
        boxes.Clear();
        lines.GetBoxes(start, end, boxes);
        foreach (var box in boxes)
            painter.DrawRect(box with { X = box.X + corner.X, Y = box.Y + corner.Y }, SelectionColor.WithAlpha(SelectionColor.A * opacity));

        if (!showsCaret)
            return;
        var line = lines.CaretAt(caret);
        // Centred on the gap between characters: a width of 2 at x = 10 covers 9 to 11.
        painter.DrawRect(new Rect(line.X + corner.X - CaretWidth / 2, line.Y + corner.Y, CaretWidth, line.Height), Faded(opacity));
    }
}
