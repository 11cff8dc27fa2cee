using Engine.Drawing.Texts;

namespace Cardboard;

/// <summary>The ways to write. All are in ink, wrap, and then shrink until the text fits its label.</summary>
public static class Letters
{
    private const float LeastShare = 0.6f;

    public static readonly Lettering Title = OfSize(40).Bold.Centered;
    public static readonly Lettering Heading = OfSize(28).Bold;
    public static readonly Lettering Body = OfSize(22);
    public static readonly Lettering Small = OfSize(17);

    /// <summary>On buttons and tabs.</summary>
    public static readonly Lettering Caption = OfSize(22).Bold.Centered;

    private static Lettering OfSize(float size) =>
        new(new TextStyle { Size = size, SmallestSize = LeastShare * size, Vertical = VerticalAlignment.Middle, RichText = false }, Paints.Ink);
}
