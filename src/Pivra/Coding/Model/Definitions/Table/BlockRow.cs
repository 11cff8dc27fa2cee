using KivoDeviceSDK;
using Newtonsoft.Json;

namespace Programming;

/// <summary>A built-in block type as <see cref="BlockTable"/> reads it. What a row leaves out is as most blocks have it.</summary>
public sealed class BlockRow
{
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

    public ParameterRow[] Parameters { get; init; } = [];

    /// <summary>Whether the palette shows the icon of the parameter although there is only one.</summary>
    public bool SingleParameterIcon { get; init; }

    /// <summary>Another block's icon to share.</summary>
    public string? Icon { get; init; }

    public string[] LaneIcons { get; init; } = [];

    public PaletteVisibilityMode Visibility { get; init; }

    /// <summary>"Level_1" to "Level_3" restrict the block to palettes of those levels.</summary>
    public string[] Tags { get; init; } = [];

    public SerializableBlockDefinition CreateDefinition(Category category, long order)
    {
        var definition = CreateDefinition(category, order, Parameters.Select(parameter => parameter.CreateDefinition()));
        definition.IconName = Icon ?? Name;
        definition.AuxiliaryIconNames = LaneIcons;
        return definition;
    }

    private SerializableBlockDefinition CreateDefinition(Category category, long order, IEnumerable<ParameterDefinition> parameters)
    {
        if (Output != ParameterValueType.Undefined)
        {
            return new DataBlockDefinition(
                Name, category, Shape ?? BlockShape.RegularData, Output, ModelUtil.OutputValueFlavourRuleFromFlavourName(Flavour),
                parameters, SingleParameterIcon, order, Visibility, Tags, Hardware);
        }

        return Type switch
        {
            BlockType.Instruction => new InstructionBlockDefinition(
                Name, category, Shape ?? ShapeOfLanes, parameters, SingleParameterIcon, order, Visibility, Lanes, Tags),
            BlockType.Trigger => new TriggerBlockDefinition(
                Name, category, BlockShape.Start, parameters, SingleParameterIcon, order, Visibility, Lanes, Tags),
            BlockType.Comment => new CommentBlockDefinition(
                Name, category, BlockShape.Comment, parameters, SingleParameterIcon, order, Visibility, Tags),
            _ => throw new ArgumentException($"{Name} is a reporter but gives nothing: say the type of its output."),
        };
    }

    private BlockShape ShapeOfLanes => Lanes switch
    {
        0 => BlockShape.Regular,
        1 => BlockShape.Loop,
        2 => BlockShape.Switch,
        _ => throw new ArgumentException($"{Name} has {Lanes} lanes: no shape has more than 2."),
    };
}
