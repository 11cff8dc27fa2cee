using Modules.SnapSystem;
using Programming.AtomicBlocks;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// What a composite block is from outside: its parameters, its lanes, its output, and whether it can be coloured. All that
/// follows from the blocks on its canvas, but nothing may change that the places where it is used rely on.
/// </summary>
internal sealed class CompositeSignature(ICompositeBlockDefinition definition)
{
    private const string NoFillArea = "None";

    private readonly PCompositeBlockDefinition record = definition.SerializableBlockDefinition;

    private static IEnumerable<IBlockDefinition> OnCanvas => SnapSystemFacade.RealSnapBlockWorld.GetAllSnapBlocks().OfType<IBlock>().Select(block => block.Definition);

    /// <summary>Asked anew each time, as is what follows from it: a block that uses this one can be deleted and brought back from here.</summary>
    private bool IsInUse => CanvasHandler.Instance.IsBlockInUse(definition.TypeName);

    /// <summary>The first ones, for which blocks of this type have values.</summary>
    private int KeptParameters => CanvasHandler.Instance.CurrentProject?.Project.CountParametersInUse(definition.TypeName) ?? 0;

    /// <summary>With other lanes than its uses or its chosen shape have, the project would never open again.</summary>
    private bool KeepsLanes => IsInUse || record.shape is BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context or BlockShape.Switch;

    /// <summary>An empty place among the parameters is stored as a plain number.</summary>
    public static PFormalParameter RecordOf(IParameterDefinition? parameter) => new()
    {
        type = ModelUtil.PDataTypeFor(parameter?.ValueType ?? ParameterValueType.Number),
        valueFlavour = (parameter?.ValueFlavourRule as ConstantValueFlavourRule)?.ValueFlavour ?? ValueFlavour.Plain,
        defaultValue = new PProgramValue(parameter?.DefaultValue ?? new ProgramValue(ParameterValueType.Number, 0)),
    };

    /// <summary>A block has come onto the canvas.</summary>
    /// <returns>Whether the palette may have to offer other blocks now.</returns>
    public bool Add(IBlockDefinition block)
    {
        record.colorable |= SetsColor(block);
        switch (block)
        {
            case StripParameterBlockDefinition lane:
                return SetLanes(Math.Max(record.numberOfInnerSequences, lane.ParameterNr));
            case ParameterDataBlockDefinition parameter:
                var index = parameter.ParameterNr - 1;
                if (TypeAt(index) is not { } type || (type != parameter.ValueType && index >= KeptParameters))
                    definition.SetParameterDefinition(index, new ParameterDefinition("p" + index, parameter.ValueType, NoFillArea));
                return true;
            default:
                return false;
        }
    }

    /// <summary>A block has left the canvas.</summary>
    /// <inheritdoc cref="Add"/>
    public bool Remove(IBlockDefinition block)
    {
        if (block is StripParameterBlockDefinition)
            return SetLanes(OnCanvas.OfType<StripParameterBlockDefinition>().Select(lane => lane.ParameterNr).DefaultIfEmpty().Max());
        if (block is ParameterDataBlockDefinition)
            return FollowParameterBlocks();
        if (!SetsColor(block))
            return false;

        record.colorable = OnCanvas.Any(SetsColor);
        return true;
    }

    /// <summary>Writes into the record what saving the canvas has found out.</summary>
    public void Save(IReadOnlyList<ValueFlavour> parameterFlavours, PDataType outputType, ValueFlavour outputFlavour)
    {
        definition.UpdateOutputType(outputType, IsInUse);
        definition.UpdateFormalParameterValueFlavours(parameterFlavours);
        definition.UpdateOutputFlavour(outputFlavour);

        var parameters = definition.ParameterDefinitions.ConvertAll(RecordOf);
        foreach (var (parameter, old) in parameters.Zip(record.parameters ?? []))
            CarryOver(old, parameter);
        record.parameters = parameters;
    }

    private static bool SetsColor(IBlockDefinition block) => block is IInstructionBlockDefinition { Interpreter: SetBlockColorInstruction };

    /// <summary>What the block's author has set, and no canvas tells.</summary>
    private static void CarryOver(PFormalParameter old, PFormalParameter parameter)
    {
        if (old.configuredFlavour is { } flavour)
            parameter.configuredFlavour = parameter.valueFlavour = flavour;
        if (!string.IsNullOrEmpty(old.customFlavourIconPath))
            parameter.customFlavourIconPath = old.customFlavourIconPath;
        if (old.type != parameter.type)
            return;

        (parameter.name, parameter.sliderFillArea) = (old.name, old.sliderFillArea);
        (parameter.minValue, parameter.maxValue) = (old.minValue, old.maxValue);
        parameter.defaultValue = old.defaultValue ?? parameter.defaultValue;
    }

    private ParameterValueType? TypeAt(int index) => definition.ParameterDefinitions.ElementAtOrDefault(index)?.ValueType;

    private bool SetLanes(int count)
    {
        if (KeepsLanes || count == record.numberOfInnerSequences)
            return false;

        record.numberOfInnerSequences = count;
        return true;
    }

    private bool FollowParameterBlocks()
    {
        var types = new Dictionary<int, ParameterValueType?>();
        foreach (var block in OnCanvas.OfType<ParameterDataBlockDefinition>())
            types[block.ParameterNr - 1] = block.ValueType;

        var hasChanged = false;
        for (var i = KeptParameters; i < definition.ParameterDefinitions.Count; i++)
        {
            var type = types.GetValueOrDefault(i);
            if (type == TypeAt(i))
                continue;

            definition.SetParameterDefinition(i, type is null ? null : new ParameterDefinition("p" + (i + 1), type.Value, NoFillArea));
            hasChanged = true;
        }

        return hasChanged;
    }
}
