namespace Engine.Drawing.Texts;

/// <summary>A typeface by the names of its family and weight, as in "Roboto" and "Medium". It also serves the bold and italic parts of a text.</summary>
public sealed record Font(string Family, string Weight = "Regular")
{
    public static Font Roboto { get; } = new("Roboto");

    /// <summary>Reads names like "Roboto" or "Roboto-Bold".</summary>
    public static Font Named(string name) => name.Split('-', 2) is [var family, var weight] ? new Font(family, weight) : new Font(name);

    /// <summary>Whether this font or one of the system's has every character of a text. What none has is drawn as a crossed box.</summary>
    public bool CanDraw(string text) =>
        text.EnumerateRunes().All(character => Face(false, false).Has(character.Value) || FontFaces.GetFallback(character.Value, false, false, "") is not null);

    internal bool IsHeavy => Weight is "SemiBold" or "Bold" or "ExtraBold" or "Black";

    internal FontFace Face(bool bold, bool italic) => FontFaces.Get(bold && !IsHeavy ? this with { Weight = "Bold" } : this, italic);
}
