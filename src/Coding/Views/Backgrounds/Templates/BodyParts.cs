namespace Programming;

/// <summary>The verbs for what blocks are put together from. All fill their parent until they are placed.</summary>
internal static class BodyParts
{
    /// <summary>A part that takes the colours of its block.</summary>
    /// <param name="sprite">Left out for parts whose picture depends on the block.</param>
    public static Image Enamelled(this Component parent, string name, string? sprite = null)
    {
        var part = parent.Sliced(name, Sprite(sprite)).Tinted(Color.Black);
        part.With<BackgroundMaterialHandler>();
        return part;
    }

    public static Pictogram Pictogram(this Component parent, string name) => parent.Add<Pictogram>(name, made => made.KeepsAspect = true).PassingHits();

    public static Sprite? Sprite(string? name) => name is null ? null : SpriteRepo.Instance?.GetSpriteFromName(name);

    /// <summary>A place without size, at which something else is attached.</summary>
    public static RectTransform Point(this Component parent, string name) => parent.Place(name).Center(width: 0, height: 0);
}
