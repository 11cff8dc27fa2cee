namespace Engine.Drawing.Texts;

/// <summary>A typeface by the names of its family and weight, as in "Roboto" and "Medium". It also serves the bold and italic parts of a text.</summary>
public sealed record Font(string Family, string Weight = "Regular")
{
    public static Font Roboto { get; } = new("Roboto");

    public static Font OpenSans { get; } = new("OpenSans");

    /// <summary>Reads names like "Roboto" or "Roboto-Bold".</summary>
    public static Font Named(string name) => name.Split('-', 2) is [var family, var weight] ? new Font(family, weight) : new Font(name);

    internal bool IsHeavy => Weight is "SemiBold" or "Bold" or "ExtraBold" or "Black";

    internal FontFace Face(bool bold, bool italic) => FontFaces.Get(bold && !IsHeavy ? this with { Weight = "Bold" } : this, italic);
}
