namespace Kivo.Gallery;

/// <summary>One size of a picture. Width and height are -1 where the service doesn't tell them.</summary>
public readonly record struct ImageInfo(string Name, int Width, int Height, string? Url);
