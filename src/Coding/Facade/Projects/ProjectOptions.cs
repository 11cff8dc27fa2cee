using Programming.Persistence;

namespace Programming;

/// <summary>What a new project is made from.</summary>
public sealed class ProjectOptions
{
    public string DisplayName { get; set; } = "New Project";

    public PaletteLevel PaletteLevel { get; set; }

    public PPlayCanvas PlayCanvas { get; set; } = new();
}
