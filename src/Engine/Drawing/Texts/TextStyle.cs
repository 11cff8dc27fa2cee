namespace Engine.Drawing.Texts;

/// <summary>How a text is set.</summary>
public sealed record TextStyle
{
    public Font Font { get; init; } = Font.Roboto;

    public float Size { get; init; } = 14;

    public bool Bold { get; init; }

    public bool Italic { get; init; }

    public HorizontalAlignment Horizontal { get; init; }

    public VerticalAlignment Vertical { get; init; }

    /// <summary>Whether it goes on in the next line where the area ends.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>A factor on the distance between lines.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Whether the text may hold tags, as in "&lt;b&gt;bold&lt;/b&gt;".</summary>
    public bool RichText { get; init; } = true;

    /// <summary>The smallest size that it may take to fit its area; it then grows up to <see cref="Size"/> at most. 0 keeps the size.</summary>
    public float SmallestSize { get; init; }
}
