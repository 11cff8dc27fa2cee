using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui.Layouts;

namespace Engine.Ui;

/// <summary>Shows a text in its rectangle.</summary>
public sealed class Label : Graphic, ILayoutSource
{
    private readonly TextBlock block = new("", new TextStyle());

    [Authored]
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.Text == value)
                return;
            block.Text = value;
            MarkMeasuredAnew();
        }
    }

    [Authored]
    public TextStyle Style
    {
        get => block.Style;
        set
        {
            if (block.Style == value)
                return;
            block.Style = value;
            MarkMeasuredAnew();
        }
    }

    /// <summary>The width that the text would take in one line.</summary>
    public float PreferredWidth => Localised.PreferredSize().X;

    /// <summary>The height that the text takes at its present width.</summary>
    public float PreferredHeight => Localised.PreferredSize(RectTransform.Width).Y;

    /// <summary>Its lines, to place carets and selections in; they count from the lower left corner of its rectangle.</summary>
    public TextLayout Lines => Localised.Arrange(RectTransform.Size);

    private TextBlock Localised
    {
        get
        {
            block.Language = World.Display.Language;
            return block;
        }
    }

    /// <summary>The name of the link in the text that lies under a point of the screen; null if there is none.</summary>
    public string? LinkAt(Vector2 screenPoint) =>
        Canvas is { } canvas && RectTransform.TryScreenToLocal(screenPoint, canvas.EventCamera, out var local)
            ? Lines.LinkAt(local - RectTransform.Rect.Position)
            : null;

    public LayoutSize? Measure(Axis axis) => new LayoutSize(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight);

    protected internal override void Draw(Painter painter, float opacity) =>
        painter.DrawText(Lines, RectTransform.Rect.Position, Faded(opacity), Material);

    protected internal override void Release() => block.Dispose();
}
