/*
 * Holds what describes a block type: its name, category, shape, icons and parameters. The
 * parameters can change after construction, but only through SetParameterDefinition, because
 * ParameterDefinitions hands out a new list on each read.
 */
using Engine.Drawing;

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
    private readonly List<ParameterDefinition?> parameterDefinitions = [.. parameterDefinitions];

    public string TypeName { get; set; } = typeName;

    public Category Category { get; set; } = category;

    public long Order { get; set; } = order;

    public IReadOnlyList<string> Tags { get; set; } = tags ?? [];

    public BlockShape Shape { get; set; } = shape;

    public PaletteVisibilityMode PaletteVisibility { get; set; } = paletteVisibility;

    public IBlockDefinition BlockDefinition => this;

    public virtual Sprite? PaletteIcon { get; set; }

    public virtual Sprite? CanvasIcon { get; set; }

    public IReadOnlyList<Sprite> AuxiliaryIcons { get; set; } = [];

    /// <summary>
    /// Adding to or removing from the result changes nothing here. Gaps left by
    /// SetParameterDefinition come through as null despite the non-null item type.
    /// </summary>
    public List<IParameterDefinition> ParameterDefinitions => parameterDefinitions.ConvertAll<IParameterDefinition>(definition => definition!);

    public bool ShowSingleParameterIcon { get; } = showSingleParameterIcon;

    /// <summary>
    /// Null clears a place, and nulls at the end are cut off. With one parameter, setting index 3
    /// gives [p0, null, null, p3]; clearing index 3 then leaves [p0].
    /// </summary>
    public void SetParameterDefinition(int index, ParameterDefinition? definition)
    {
        while (index >= parameterDefinitions.Count)
            parameterDefinitions.Add(null);
        parameterDefinitions[index] = definition;
        while (parameterDefinitions is [.., null])
            parameterDefinitions.RemoveAt(parameterDefinitions.Count - 1);
    }

    public override string ToString() => $"Definition: {TypeName}, {Category}, {Shape}";
}
