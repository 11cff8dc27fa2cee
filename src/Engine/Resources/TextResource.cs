namespace Engine.Resources;

/// <summary>A packaged text. Its name is the file's, without extension.</summary>
public sealed record TextResource(string Name, string Text);
