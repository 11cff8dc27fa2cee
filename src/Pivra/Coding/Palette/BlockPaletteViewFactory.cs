using Modules.Common.Manager;

namespace Programming;

/// <summary>Makes the views of the palette's blocks.</summary>
public sealed class BlockPaletteViewFactory : Component, IManager
{
    /// <summary>One icon for each formal parameter that a composite block can have.</summary>
    [Authored]
    public Sprite?[] ParameterNrIcons { get; set; } = new Sprite?[9];

    /// <summary>One icon for each strip that a composite block can be given.</summary>
    [Authored]
    public Sprite?[] StripParameterNrIcons { get; set; } = new Sprite?[1];

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
