using System.Numerics;

namespace Engine.Drawing.Texts;

/// <summary>A text to show. It is shaped again only when it or its style has changed, and set in lines only when its area has.</summary>
public sealed class TextBlock(string text, TextStyle style) : IDisposable
{
    private ShapedText? shaped;
    private TextLayout? layout;
    private Vector2 layoutArea;
    private Vector2? unlimitedSize;
    private (float Limit, Vector2 Size)? limited;

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;

            text = value;
            Forget();
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value)
                return;

            style = value;
            Forget();
        }
    }

    /// <summary>A culture's name, by which the system picks a font for the characters that the style's font lacks.</summary>
    public string Language
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Forget();
        }
    } = "";

    private ShapedText Shaped => shaped ??= new ShapedText(text, style, Language);

    /// <summary>The size it would like to take, in lines no wider than a limit.</summary>
    public Vector2 PreferredSize(float widthLimit = float.PositiveInfinity)
    {
        // Each layout around it asks again.
        if (float.IsPositiveInfinity(widthLimit))
            return unlimitedSize ??= Measure(widthLimit);
        if (limited?.Limit != widthLimit)
            limited = (widthLimit, Measure(widthLimit));
        return limited.Value.Size;
    }

    /// <summary>Its lines within an area; the same ones again while nothing changes.</summary>
    public TextLayout Arrange(Vector2 area)
    {
        if (layout != null && layoutArea == area)
            return layout;

        layout?.Dispose();
        layoutArea = area;
        return layout = new TextLayout(Shaped, style, area);
    }

    public void Dispose() => Forget();

    private Vector2 Measure(float widthLimit) => LineFitter.SizeOf(LineFitter.Break(Shaped, style, widthLimit, style.Size, out _), style) * style.Size;

    private void Forget()
    {
        layout?.Dispose();
        (shaped, layout, unlimitedSize, limited) = (null, null, null, null);
    }
}
