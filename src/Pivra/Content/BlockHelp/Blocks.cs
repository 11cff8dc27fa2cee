namespace Halix;

/// <summary>The help on one block.</summary>
public sealed class Blocks
{
    /// <summary>The headline.</summary>
    public string Name = "";

    /// <summary>The block's type name.</summary>
    public string ID = "";

    public string Image = "";

    /// <summary>"strong" tags mark what matters most.</summary>
    public string Description = "";
}
