using System.Runtime.Serialization;
using Modules.Common.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Programming.Persistence;

/// <summary>A block that was built from other blocks, as "compositeBlock.json" has it.</summary>
public sealed class PCompositeBlockDefinition
{
    /// <summary>The colour of blocks that nobody has given another one.</summary>
    public const string DefaultColorName = "CompositeBlock";

    public BlockType blockType;

    /// <summary>Whether a trigger starts at a tap, as a plain start block does.</summary>
    public bool variant;

    /// <summary>None leaves it to the kind of block and its lanes.</summary>
    [JsonConverter(typeof(StringEnumConverter))]
    public BlockShape? shape;

    /// <summary>Whether its colour can be changed while it runs.</summary>
    public bool colorable;

    public string? displayName;

    /// <summary>An item of the icon library, which begins with "/", or a picture in the block's own folder.</summary>
    public string? iconFilePath;

    public string colorName = DefaultColorName;

    /// <summary>Its place in the palette.</summary>
    public long order;

    public bool editable;

    [JsonConverter(typeof(StringEnumConverter))]
    public Category category = Category.Composite;

    [NoNullItems]
    public List<string>? tags;

    [NoNullItems]
    public List<PFormalParameter>? parameters;

    /// <summary>How many lanes it has.</summary>
    public int numberOfInnerSequences;

    /// <summary>Only reporters have one.</summary>
    public PDataType? outputType;

    public ValueFlavour? outputFlavour;

    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool showSingleParameterIcon;

    /// <summary>Owns the icons and sounds that were loaded for the block.</summary>
    [JsonIgnore]
    public ResourceScope? resourceScope;

    [JsonIgnore]
    public ICompositeBlockFolder? folder;

    /// <summary>The name of its folder; for a library block also the path there, which begins with "/".</summary>
    [JsonIgnore]
    public string? typeName;

    [JsonIgnore]
    public CustomAudioBank? compositeBlockAudioBank;

    /// <summary>What the block does.</summary>
    public PCanvas canvas = null!;

    public PCompositeBlockDefinition()
    {
    }

    /// <param name="operation">The type name; without one, a new one is made up.</param>
    public PCompositeBlockDefinition(
        BlockType blockType,
        Category category,
        long order,
        string? displayName,
        string? iconFilePath,
        IEnumerable<PFormalParameter>? formalParameters,
        PDataType? outputType,
        ValueFlavour? outputFlavour,
        string? operation,
        string colorName,
        BlockShape? shape,
        int nInners,
        bool editable)
    {
        this.blockType = blockType;
        this.category = category;
        this.order = order;
        this.displayName = displayName;
        this.iconFilePath = iconFilePath;
        parameters = [.. formalParameters ?? []];
        this.outputType = outputType;
        this.outputFlavour = outputFlavour;
        typeName = operation ?? Guid.NewGuid().ToString();
        this.colorName = colorName;
        this.shape = shape;
        numberOfInnerSequences = nInners;
        this.editable = editable;
    }

    public PCompositeBlockDefinition(
        BlockType blockType,
        Category category,
        long order,
        string? displayName,
        string? iconFilePath,
        IEnumerable<PFormalParameter>? formalParameters,
        string? operation,
        BlockShape? shape,
        int nInners,
        bool editable)
        : this(
            blockType, category, order, displayName, iconFilePath, formalParameters, null, null, operation, DefaultColorName, shape, nInners, editable)
    {
    }

    [JsonIgnore]
    public ValueFlavour OutputFlavour => outputFlavour ?? ValueFlavour.Plain;

    [OnDeserialized]
    private void CheckCanvas(StreamingContext context)
    {
        if (canvas is null)
            throw new ArgumentException("canvas");
    }
}
