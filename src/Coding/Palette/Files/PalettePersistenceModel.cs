using Modules.Common.Json;

namespace Programming.Palette;

/// <summary>A palette file: which blocks are offered, in which tabs, and how often. The members' names and order are the file's.</summary>
public sealed class PalettePersistenceModel
{
    /// <summary>For the main program.</summary>
    public PaletteContent? Atomic { get; set; }

    /// <summary>For the canvas of a composite block.</summary>
    public PaletteContent? Composite { get; set; }

    public bool AllowCompositeBlockEditing { get; set; } = true;

    [NoNullItems]
    public List<BlockConsumable>? BlockConsumables { get; set; }

    /// <summary>What older files have in place of <see cref="BlockConsumables"/>.</summary>
    public Dictionary<string, int>? BlockCounts { get; set; }
}

public sealed class PaletteContent
{
    /// <summary>From left to right.</summary>
    [NoNullItems]
    public List<TabDefinition> TabDefinitions { get; set; } = [];

    /// <summary>Deals all known blocks out to the tabs.</summary>
    public TabRule? Contents { get; set; }
}

public sealed class TabDefinition(string? name, string? hexColor, bool showNewCompositeBlockButton, bool showNewSoundBlockButton)
{
    /// <summary>What rules and the host call it.</summary>
    public string? Name { get; set; } = name;

    /// <summary>No colour, but the name of a colour set, such as "FlowControl".</summary>
    public string? HexColor { get; set; } = hexColor;

    public bool ShowNewCompositeBlockButton { get; set; } = showNewCompositeBlockButton;

    public bool ShowNewSoundBlockButton { get; set; } = showNewSoundBlockButton;
}

/// <summary>How many blocks of a type may be on a canvas at once.</summary>
public sealed class BlockConsumable
{
    public string? Name { get; set; }

    public int Count { get; set; }
}
