/*
 * Holds what the kinds of block definition share: identity, palette data, icons and parameter
 * definitions. Icons that were set win over the packaged one named by IconName, which is looked up
 * on reading. The parameter list can be edited by index through SetParameterDefinition, and
 * ParameterDefinitions hands out copies of it.
 */
using Pivra;

namespace Programming;

/// <summary>Base of every kind of block definition.</summary>
public abstract class SerializableBlockDefinition(
    string typeName,
    Category category,
    BlockShape shape,
    IEnumerable<ParameterDefinition> parameterDefinitions,
    bool showSingleParameterIcon,
    long order,
    PaletteVisibilityMode paletteVisibility,
    IReadOnlyList<string>? tags) : IBlockDefinition
{
    /// <summary>
    /// Copies the sequence, so a lazy one runs once, here, and its errors surface during
    /// construction.
    /// </summary>
    private readonly List<ParameterDefinition?> parameterDefinitions = [.. parameterDefinitions];

    public string TypeName { get; set; } = typeName;

    public Category Category { get; set; } = category;

    public long Order { get; set; } = order;

    public IReadOnlyList<string> Tags { get; set; } = tags ?? [];

    public BlockShape Shape { get; set; } = shape;

    public PaletteVisibilityMode PaletteVisibility { get; set; } = paletteVisibility;

    public IBlockDefinition BlockDefinition => this;

    /// <summary>The packaged icon that stands in wherever no other is set.</summary>
    public string? IconName { get; set; }

    public virtual Sprite? PaletteIcon
    {
        get => field ?? PackagedIcon(IconName);
        set;
    }

    public virtual Sprite? CanvasIcon
    {
        get => field ?? PackagedIcon(IconName);
        set;
    }

    public IReadOnlyList<string> AuxiliaryIconNames { get; set; } = [];

    /// <summary>
    /// Names without a sprite are dropped, so positions here may differ from those in
    /// AuxiliaryIconNames.
    /// </summary>
    public IReadOnlyList<Sprite> AuxiliaryIcons => AuxiliaryIconNames.Select(PackagedIcon).OfType<Sprite>().ToList();

    /// <summary>
    /// Each read makes a new list, so adding to it leaves the definition unchanged. Gaps come out
    /// as null entries.
    /// </summary>
    public List<IParameterDefinition> ParameterDefinitions => parameterDefinitions.ConvertAll<IParameterDefinition>(definition => definition!);

    public bool ShowSingleParameterIcon { get; } = showSingleParameterIcon;

    public void SetParameterDefinition(int index, ParameterDefinition? definition)
    {
        // Pads with nulls up to the index: with two definitions, index 4 adds three entries, and
        // the last of them is then set.
        while (index >= parameterDefinitions.Count)
            parameterDefinitions.Add(null);
        parameterDefinitions[index] = definition;
        // Trims nulls at the end, so clearing index 4 again brings that list back to two. Gaps
        // before a definition stay, which keeps later indices valid.
        while (parameterDefinitions is [.., null])
            parameterDefinitions.RemoveAt(parameterDefinitions.Count - 1);
    }

    public override string ToString() => $"Definition: {TypeName}, {Category}, {Shape}";

    private static Sprite? PackagedIcon(string? name) => name is null ? null : App.World.Resources.Load<Sprite>("Programming/BlockIcons/" + name);
}
