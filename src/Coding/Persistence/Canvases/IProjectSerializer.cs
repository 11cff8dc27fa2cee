namespace Programming.Persistence;

internal interface IProjectSerializer
{
    /// <summary>Writes what stands on a canvas into its record, and tells what a composite block must know of its own canvas.</summary>
    /// <inheritdoc cref="SaveContext.ParameterValueFlavours"/>
    void Save(
        IReadableCanvasView source,
        PCanvas destination,
        out IReadOnlyList<ValueFlavour> parameterValueFlavours,
        out PDataType outputType,
        out ValueFlavour outputValueFlavour);
}
