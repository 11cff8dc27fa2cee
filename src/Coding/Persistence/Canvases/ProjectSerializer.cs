/*
 * Runs one save of a canvas through a fresh SaveContext and hands back the parameter and output
 * types gathered on the way, which are complete only once its Save has returned.
 */
namespace Programming.Persistence;

internal sealed class ProjectSerializer : IProjectSerializer
{
    private ProjectSerializer()
    {
    }

    public static ProjectSerializer Instance { get; } = new();

    public void Save(
        IReadableCanvasView source,
        PCanvas destination,
        out IReadOnlyList<ValueFlavour> parameterValueFlavours,
        out PDataType outputType,
        out ValueFlavour outputValueFlavour)
    {
        var context = new SaveContext(destination);
        context.Save(source);
        (parameterValueFlavours, outputType, outputValueFlavour) = (context.ParameterValueFlavours, context.OutputType, context.OutputValueFlavour);
    }
}
