/*
 * Presents a PCompositeBlockDefinition as a block definition, with subclasses for instructions,
 * reporters and triggers. Each subclass works out the shape while calling this constructor, so a
 * record with an unfit shape fails with a ProgramValidationException before the definition exists.
 * Name, category and parameters are taken from the record at construction. Output type and flavour
 * stay in the record, where the Update methods change them.
 */
using Kivo.Logger;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Programming;

/// <summary>Shows the record of a block that was built from other blocks as a definition like any other.</summary>
internal abstract class AbstractCompositeBlockDefinition(PCompositeBlockDefinition record, BlockShape shape)
    : SerializableBlockDefinition(
        record.typeName!,
        record.category,
        shape,
        (record.parameters ?? []).Select(CreateParameterDefinition),
        record.showSingleParameterIcon,
        record.order,
        PaletteVisibilityMode.Always,
        record.tags),
        ICompositeBlockDefinition
{
    private static readonly ILog Logger = LogManager.GetLogger<AbstractCompositeBlockDefinition>();

    public PCompositeBlockDefinition SerializableBlockDefinition { get; } = record;

    public int NumberOfInnerSequences { get; } = record.numberOfInnerSequences;

    /// <summary>
    /// Made at the first reading and then kept; UpdateIcon replaces it when the block's look has
    /// changed. PaletteIcon follows, as it reads this one.
    /// </summary>
    public override Sprite? CanvasIcon => base.CanvasIcon ??= CompositeBlockIcons.GetCompositeSprite(this);

    public override Sprite? PaletteIcon => CanvasIcon;

    public void UpdateIcon() => CanvasIcon = CompositeBlockIcons.GetCompositeSprite(this);

    /// <summary>
    /// Pairs flavours with parameters by position and stops at the shorter list. With two
    /// parameters and three flavours it logs an error, yet still sets the first two. Parameters
    /// beyond the last flavour keep their rule, and empty places are skipped.
    /// </summary>
    public void UpdateFormalParameterValueFlavours(IReadOnlyList<ValueFlavour> valueFlavours)
    {
        var definitions = ParameterDefinitions;
        if (definitions.Count < valueFlavours.Count)
            Logger.Error("UpdateFormalParameterValueFlavours: Bad length " + valueFlavours.Count + ", expected " + definitions.Count);

        foreach (var (definition, flavour) in definitions.Zip(valueFlavours))
            (definition as ParameterDefinition)?.SetValueFlavourRule(new ConstantValueFlavourRule(flavour));
    }

    /// <summary>
    /// Changes only the record, and clears the type there if the block is no reporter. A type
    /// refused because the block is in use leaves the old one in place, without an error.
    /// </summary>
    public void UpdateOutputType(PDataType outputType, bool blockIsInUse)
    {
        var record = SerializableBlockDefinition;
        if (record.blockType != BlockType.Reporter)
            record.outputType = null;
        else if (!blockIsInUse || CanReplace(record.outputType, outputType))
            record.outputType = outputType;
    }

    public void UpdateOutputFlavour(ValueFlavour outputFlavour) => SerializableBlockDefinition.outputFlavour = outputFlavour;

    /// <summary>For a kind of block that has only one shape.</summary>
    private protected static BlockShape OnlyShape(PCompositeBlockDefinition record, BlockShape shape, string kind) => record.shape switch
    {
        null => shape,
        var chosen when chosen == shape => shape,
        <= BlockShape.Context => throw UnsupportedShape(record, kind),
        _ => throw UnknownShape(record),
    };

    private protected static ProgramValidationException UnsupportedShape(PCompositeBlockDefinition record, string kind) =>
        new($"Unsupported {kind} block shape override: \"{record.shape}\" in composite block: \"{record.folder}\"");

    /// <summary>
    /// OnlyShape comes here for shapes above Context (8), such as Comment (9). A reporter with the
    /// shape Switch (6) gets the "Unsupported" message instead.
    /// </summary>
    private protected static ProgramValidationException UnknownShape(PCompositeBlockDefinition record) =>
        new($"Unknown block shape: \"{record.shape}\" in \"{record.folder}\"");

    /// <summary>
    /// The new type comes first, as it must convert to what the old one gave. A missing old type
    /// counts as Num.
    /// </summary>
    private static bool CanReplace(PDataType? oldType, PDataType newType) => ModelUtil.TypeConversionIsLegal(
        ModelUtil.ParameterValueTypeFor(newType), ModelUtil.ParameterValueTypeFor(oldType ?? PDataType.Num));

    private static ParameterDefinition CreateParameterDefinition(PFormalParameter parameter) => new(
        parameter.name ?? "",
        ModelUtil.ParameterValueTypeFor(parameter.type),
        parameter.sliderFillArea ?? "",
        new ConstantValueFlavourRule(parameter.EffectiveValueFlavour ?? ValueFlavour.Plain),
        parameter.defaultValue?.Value.AsObjectValue(),
        LimitOf(parameter.minValue),
        LimitOf(parameter.maxValue),
        parameter.customFlavourIconPath ?? "");

    /// <summary>
    /// A missing limit and one that isn't a number both mean no limit.
    /// </summary>
    private static float? LimitOf(PProgramValue? limit) => limit?.Value is { Type: ParameterValueType.Number } value ? value.NumericValue : null;
}
