using Programming.Persistence;

namespace Programming;

/// <summary>Takes the place of a library block that can't be loaded. The palette leaves it out, and no program may use it.</summary>
internal sealed class ErroneousCompositeBlockDefinition(string typeName, Exception exception) : ICompositeInstructionBlockDefinition
{
    public Exception Exception { get; } = exception;

    public string TypeName { get; } = typeName;

    public Category Category { get; set; }

    public BlockShape Shape { get; set; }

    public long Order => 0;

    public IReadOnlyList<string> Tags => [];

    public PaletteVisibilityMode PaletteVisibility => PaletteVisibilityMode.Always;

    public IBlockDefinition BlockDefinition => this;

    public int NumberOfInnerSequences => 0;

    public PCompositeBlockDefinition SerializableBlockDefinition => throw IsBroken();

    public IInstructionInterpreter Interpreter => throw IsBroken();

    public Sprite PaletteIcon => throw IsBroken();

    public Sprite CanvasIcon => throw IsBroken();

    public IReadOnlyList<Sprite> AuxiliaryIcons => throw IsBroken();

    public List<IParameterDefinition> ParameterDefinitions => throw IsBroken();

    public bool ShowSingleParameterIcon => throw IsBroken();

    public void SetParameterDefinition(int index, ParameterDefinition? definition)
    {
    }

    public void UpdateFormalParameterValueFlavours(IReadOnlyList<ValueFlavour> valueFlavours)
    {
    }

    public void UpdateOutputType(PDataType outputType, bool blockIsInUse)
    {
    }

    public void UpdateOutputFlavour(ValueFlavour outputFlavour)
    {
    }

    public void UpdateIcon() => throw IsBroken();

    private NotImplementedException IsBroken() => new($"The library block {TypeName} can't be loaded: {Exception.Message}", Exception);
}
