using KivoDeviceSDK;
using Newtonsoft.Json;

namespace Programming;

/// <summary>A built-in block type as <see cref="BlockTable"/> reads it. What a row leaves out is as most blocks have it.</summary>
internal sealed class BlockRow
{
    private const int LastLevel = 3;

    /// <summary>The type name. It also names the class that runs the block, and the block's icon.</summary>
    [JsonRequired]
    public string Name { get; init; } = "";

    /// <summary>Rows with an <see cref="Output"/> are reporters whatever stands here.</summary>
    public BlockType Type { get; init; }

    /// <summary>Without one it follows from the lanes or the output.</summary>
    public BlockShape? Shape { get; init; }

    public int Lanes { get; init; }

    /// <summary>The type of the value that the block gives.</summary>
    public ParameterValueType Output { get; init; }

    /// <summary>What kind of value it gives: the name of a flavour, or "@" and the name of a rule.</summary>
    public string? Flavour { get; init; }

    /// <summary>The devices that it reads, as hubs number them.</summary>
    public IOType[] Hardware { get; init; } = [];

    /// <summary>Their names in <see cref="BlockTable.ParametersFile"/>.</summary>
    public string[] Parameters { get; init; } = [];

    public string[] LaneIcons { get; init; } = [];

    public PaletteVisibilityMode Visibility { get; init; }

    /// <summary>The level of the palette, 1 to 3, from which on the block is offered.</summary>
    public int Level { get; init; } = LastLevel;

    public SerializableBlockDefinition CreateDefinition(Category category, long order, IReadOnlyDictionary<string, ParameterRow> parameters)
    {
        var definition = CreateDefinition(category, order, Parameters.Select(name => Find(name, parameters).CreateDefinition(name)));
        definition.IconName = Name;
        definition.AuxiliaryIconNames = LaneIcons;
        return definition;
    }

    private SerializableBlockDefinition CreateDefinition(Category category, long order, IEnumerable<ParameterDefinition> parameters)
    {
        if (Output != ParameterValueType.Undefined)
        {
            return new DataBlockDefinition(
                Name, category, Shape ?? BlockShape.RegularData, Output, ModelUtil.OutputValueFlavourRuleFromFlavourName(Flavour),
                parameters, showSingleParameterIcon: false, order, Visibility, LevelTags, Hardware);
        }

        return Type switch
        {
            BlockType.Instruction => new InstructionBlockDefinition(
                Name, category, Shape ?? ShapeOfLanes, parameters, showSingleParameterIcon: false, order, Visibility, Lanes, LevelTags),
            BlockType.Trigger => new TriggerBlockDefinition(
                Name, category, BlockShape.Start, parameters, showSingleParameterIcon: false, order, Visibility, Lanes, LevelTags),
            BlockType.Comment => new CommentBlockDefinition(
                Name, category, BlockShape.Comment, parameters, showSingleParameterIcon: false, order, Visibility, LevelTags),
            _ => throw new ArgumentException($"{Name} is a reporter but gives nothing: say the type of its output."),
        };
    }

    private List<string> LevelTags => [.. Enumerable.Range(Level, LastLevel - Level + 1).Select(level => "Level_" + level)];

    private BlockShape ShapeOfLanes => Lanes switch
    {
        0 => BlockShape.Regular,
        1 => BlockShape.Loop,
        2 => BlockShape.Switch,
        _ => throw new ArgumentException($"{Name} has {Lanes} lanes: no shape has more than 2."),
    };

    private ParameterRow Find(string name, IReadOnlyDictionary<string, ParameterRow> parameters) => parameters.GetValueOrDefault(name)
        ?? throw new ArgumentException($"{Name} has a parameter '{name}': describe it in {BlockTable.ParametersFile}.");
}
