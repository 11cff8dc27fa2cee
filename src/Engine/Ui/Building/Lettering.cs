using Engine.Drawing;
using Engine.Drawing.Texts;

namespace Engine.Ui.Building;

/// <summary>How a label writes: its style and its colour.</summary>
public sealed record Lettering(TextStyle Style, Color Color)
{
    public Lettering Left => With(Style with { Horizontal = HorizontalAlignment.Left });

    public Lettering Centered => With(Style with { Horizontal = HorizontalAlignment.Center });

    public Lettering Right => With(Style with { Horizontal = HorizontalAlignment.Right });

    public Lettering FromTop => With(Style with { Vertical = VerticalAlignment.Top });

    public Lettering Bold => With(Style with { Bold = true });

    public Lettering OneLine => With(Style with { Wraps = false });

    /// <summary>Reads tags. Never for what a user or a stranger has written.</summary>
    public Lettering Rich => With(Style with { RichText = true });

    /// <summary>Keeps its size where it doesn't fit, for texts that scroll.</summary>
    public Lettering Unshrinking => With(Style with { SmallestSize = 0 });

    public Lettering In(Color color) => this with { Color = color };

    public Lettering OfSize(float size) => With(Style with { Size = size, SmallestSize = Style.SmallestSize * size / Style.Size });

    /// <summary>The records' own way would write the variants of the variants, without end.</summary>
    public override string ToString() => $"{Style.Size} in #{Color.ToHex()}";

    private Lettering With(TextStyle style) => this with { Style = style };
}
