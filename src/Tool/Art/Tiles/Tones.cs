namespace Tool.Art.Tiles;

/// <summary>What faces up, what lies lower, the upper edge that catches the light and the lower edge in its own shade.</summary>
internal sealed record Tones(string Top, string Bottom, string Highlight, string Shadow)
{
    /// <summary>For tiles that get their colours from their block: each channel stands for a tone.</summary>
    public static Tones Channels { get; } = new("#f00", "#0f0", "#00f", "#000");

    public static Tones White { get; } = new("#fff", "#f3f4f2", "#fff", "#b9bdbb");

    public static Tones Dark { get; } = new("#4b5059", "#3a3f47", "#787e88", "#22262b");
}
