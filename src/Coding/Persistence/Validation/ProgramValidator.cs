using Kivo.Logger;
using Programming.Persistence;

namespace Programming.ProgramValidation;

/// <summary>
/// Checks whether the blocks of a project exist and fit together. The first broken rule ends the check. Make a new one for
/// each check.
/// </summary>
internal sealed partial class ProgramValidator
{
    /// <summary>Those of a switch.</summary>
    private const int MostLanes = 2;

    private static readonly ILog Logger = LogManager.GetLogger<ProgramValidator>();

    private readonly Dictionary<string, ICompositeBlockDefinition> compositeBlocksByName = [];
    private readonly List<string> warnings = [];

    /// <exception cref="ProgramValidationException">A rule is broken.</exception>
    public void ValidateProject(PProject project) => ValidateProject(project, out _);

    /// <param name="foundWarnings">What may need a change some day.</param>
    /// <inheritdoc cref="ValidateProject(PProject)"/>
    public void ValidateProject(PProject project, out IReadOnlyList<string> foundWarnings)
    {
        AddCompositeBlocks(project.compositeBlockDefinitions);
        ValidateProgram(project.program);
        project.compositeBlockDefinitions.ForEach(ValidateCompositeBlock);
        foundWarnings = LogWarnings();
    }

    /// <inheritdoc cref="ValidateProject(PProject)"/>
    public void ValidateLibraryCompositeBlock(PCompositeBlockDefinition definition) => ValidateLibraryCompositeBlock(definition, out _);

    /// <inheritdoc cref="ValidateProject(PProject, out IReadOnlyList{string})"/>
    public void ValidateLibraryCompositeBlock(PCompositeBlockDefinition definition, out IReadOnlyList<string> foundWarnings)
    {
        ValidateSize(definition);
        ValidateCompositeBlock(definition);
        foundWarnings = LogWarnings();
    }

    /// <summary>The record may come from a stranger, and all its lanes and parameters would be built.</summary>
    private static void ValidateSize(PCompositeBlockDefinition definition)
    {
        if (definition.numberOfInnerSequences is var lanes and (< 0 or > MostLanes))
            throw new ProgramValidationException($"Block \"{definition.typeName}\" can't have {lanes} inner sequences");

        if (definition.parameters is { Count: > 0 and var count }
            && BlockModelFactory.DefinitionManager.GetSpecialBlockDefinition(ParameterDataBlockDefinition.TypeNameFor(count, ParameterValueType.Number)) is null)
            throw new ProgramValidationException($"Block \"{definition.typeName}\" can't have {count} parameters");
    }

    private void AddCompositeBlocks(List<PCompositeBlockDefinition> definitions)
    {
        foreach (var definition in definitions)
        {
            if (compositeBlocksByName.ContainsKey(definition.typeName!))
                throw new ProgramValidationException($"Reused composite block name: \"{definition.typeName}\"");
            ValidateSize(definition);
            compositeBlocksByName.Add(definition.typeName!, BlockModelFactory.CreateCompositeBlockDefinition(definition));
        }
    }

    private void ValidateProgram(PProgram program)
    {
        ValidateCanvas(program.mainCanvas, context: null);
        ValidateSpecialSequence(program.calibration, "calibration");
        ValidateSpecialSequence(program.initialization, "initialization");
        ValidateSpecialSequence(program.backdrops, "backdrop");
    }

    private void ValidateCompositeBlock(PCompositeBlockDefinition definition) => ValidateCanvas(definition.canvas, new CanvasContext(definition));

    private List<string> LogWarnings()
    {
        if (warnings.Count > 0)
            Logger.Warn("Warnings: " + string.Join('\n', warnings));
        return warnings;
    }
}
