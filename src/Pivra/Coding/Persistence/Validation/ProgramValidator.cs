/*
 * Checks a whole project or a single composite block, collecting composite blocks by name and
 * warnings in fields of the instance. ValidateProject registers the definitions, then checks the
 * program's canvas and special sequences, and last the canvas of each definition. A broken rule
 * leaves as an exception, so warnings are logged and handed out only when a check reaches its end.
 */
using Kivo.Logger;
using Programming.Persistence;

namespace Programming.ProgramValidation;

/// <summary>
/// Checks whether the blocks of a project exist and fit together. The first broken rule ends the check. Make a new one for
/// each check.
/// </summary>
public sealed partial class ProgramValidator
{
    private static readonly ILog Logger = LogManager.GetLogger<ProgramValidator>();

    /// <summary>
    /// ValidateProject doesn't empty this before it starts. A second run over the same project
    /// would find its first composite block already here and report the name as reused.
    /// </summary>
    private readonly Dictionary<string, ICompositeBlockDefinition> compositeBlocksByName = [];
    private readonly List<string> warnings = [];

    /// <exception cref="ProgramValidationException">A rule is broken.</exception>
    public void ValidateProject(PProject project) => ValidateProject(project, out _);

    /// <param name="foundWarnings">What may need a change some day.</param>
    /// <inheritdoc cref="ValidateProject(PProject)"/>
    public void ValidateProject(PProject project, out IReadOnlyList<string> foundWarnings)
    {
        // Registers all definitions before any canvas is checked, so their order in the list
        // doesn't matter to the checks that follow.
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
        // This path doesn't call AddCompositeBlocks, so the definition isn't registered, not even
        // under its own name.
        ValidateCompositeBlock(definition);
        foundWarnings = LogWarnings();
    }

    private void AddCompositeBlocks(List<PCompositeBlockDefinition> definitions)
    {
        foreach (var definition in definitions)
        {
            // Looking first gives an error that names the block, where Add alone would throw a
            // plain ArgumentException. Names are compared exactly: "Jump" twice is refused, "Jump"
            // and "jump" are two names.
            if (compositeBlocksByName.ContainsKey(definition.typeName!))
                throw new ProgramValidationException($"Reused composite block name: \"{definition.typeName}\"");
            compositeBlocksByName.Add(definition.typeName!, BlockModelFactory.CreateCompositeBlockDefinition(definition));
        }
    }

    private void ValidateProgram(PProgram program)
    {
        // The main canvas lies in no composite block, so it has no context; ValidateCompositeBlock
        // passes one made from its definition.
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
        // Hands out the validator's own list, not a copy.
        return warnings;
    }
}
