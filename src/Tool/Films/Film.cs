namespace Tool.Films;

/// <summary>A little scene, as its text tells it. Times are in seconds.</summary>
internal sealed class Film(string id)
{
    /// <summary>In units, as its text has them.</summary>
    public const int Width = 640;
    public const int Height = 400;
    public const int FramesPerSecond = 15;

    /// <summary>Its pictures have 1600 × 1000 pixels. With more, each would have too few bytes, and look blocky.</summary>
    public const float PixelsPerUnit = 2.5f;

    public string Id { get; } = id;

    public string Title { get; set; } = id;

    /// <summary>The services that stand in offer it; else it ships with the app.</summary>
    public bool IsPromoted { get; set; }

    public float Length { get; set; } = 5;

    /// <summary>The moment that its thumbnail shows.</summary>
    public float Poster { get; set; } = 2.5f;

    /// <summary>Later ones stand before earlier ones.</summary>
    public OrderedDictionary<string, Actor> Cast { get; } = [];

    public List<Cue> Sounds { get; } = [];

    public IEnumerable<float> Moments => Enumerable.Range(0, (int)MathF.Round(Length * FramesPerSecond)).Select(frame => (float)frame / FramesPerSecond);

    /// <param name="Until">When it has faded, unless it is over before.</param>
    public sealed record Cue(string File, float From, float Until, float Volume);
}
