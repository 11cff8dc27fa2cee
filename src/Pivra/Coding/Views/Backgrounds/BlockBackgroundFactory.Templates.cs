/*
 * Holds the templates for block bodies, each a name with its build method, and chooses one for a
 * block definition. GetBackgroundPrefab decides by the definition's interface and, for data
 * blocks, its shape; it passes instructions on to GetInstructionPrefab, which decides by shape
 * alone. Both read the properties at the time of the call, so a template that was replaced through
 * its setter is used from then on.
 */
namespace Programming;

public sealed partial class BlockBackgroundFactory
{
    [Authored]
    public Template InstructionBackgroundPrefab { get; set; } =
        new("InstructionBackground", InstructionBackgroundTemplate.Build);

    /// <summary>
    /// The plain, start and end bodies come from the same template class and differ in the build
    /// method.
    /// </summary>
    [Authored]
    public Template StartInstructionBackgroundPrefab { get; set; } =
        new("StartInstructionBackground", InstructionBackgroundTemplate.BuildStart);

    [Authored]
    public Template EndInstructionBackgroundPrefab { get; set; } =
        new("EndInstructionBackground", InstructionBackgroundTemplate.BuildEnd);

    [Authored]
    public Template LoopInstructionBackgroundPrefab { get; set; } =
        new("LoopInstructionBackground", EnclosingBackgroundTemplate.Build);

    /// <summary>
    /// Shares its template class with the ordinary loop, so a change there can affect both.
    /// </summary>
    [Authored]
    public Template LoopForeverInstructionBackgroundPrefab { get; set; } =
        new("LoopForeverInstructionBackground", EnclosingBackgroundTemplate.BuildForever);

    [Authored]
    public Template SwitchInstructionBackgroundPrefab { get; set; } =
        new("SwitchInstructionBackground", SwitchBackgroundTemplate.Build);

    [Authored]
    public Template ContextVariantInstructionBackgroundPrefab { get; set; } =
        new("ContextVariantInstructionBackground", ContextBackgroundTemplate.Build);

    /// <summary>
    /// Neither selection method returns this one or DataBlockParameterBackgroundPrefab, as they
    /// choose bodies for blocks and not for parameters.
    /// </summary>
    [Authored]
    public Template InstructionParameterBackgroundPrefab { get; set; } =
        new("InstructionParameterBackground", ParameterBackgroundTemplate.BuildForInstruction);

    [Authored]
    public Template DataBlockBackgroundPrefab { get; set; } =
        new("DataBlockBackground", DataBackgroundTemplate.Build);

    [Authored]
    public Template DataBlockParameterBackgroundPrefab { get; set; } =
        new("DataBlockParameterBackground", ParameterBackgroundTemplate.BuildForData);

    [Authored]
    public Template OperatorBackgroundPrefab { get; set; } =
        new("OperatorBackground", OperatorBackgroundTemplate.Build);

    [Authored]
    public Template CommentBackgroundPrefab { get; set; } =
        new("CommentBackground", CommentBackgroundTemplate.Build);

    /// <summary>None, with an error in the log, for shapes and kinds of blocks that have no body.</summary>
    public Template? GetBackgroundPrefab(IBlockDefinition? definition)
    {
        switch (definition)
        {
            // A missing definition counts as a plain instruction: it gets a body and logs no
            // error.
            case null:
                return InstructionBackgroundPrefab;
            // The first matching case wins, so a definition that implements several of these
            // interfaces is treated as an instruction.
            case IInstructionBlockDefinition instruction:
                return GetInstructionPrefab(instruction.Shape);
            case IDataBlockDefinition { Shape: BlockShape.BinaryInput }:
                return OperatorBackgroundPrefab;
            case IDataBlockDefinition { Shape: BlockShape.RegularData }:
                return DataBlockBackgroundPrefab;
            // Matches any data block, so it has to stay below the two cases that ask for a shape.
            // Only shapes other than BinaryInput and RegularData get here.
            case IDataBlockDefinition data:
                Logger.Error("Unknown shape for DataBlock " + data.Shape);
                return null;
            case ICommentBlockDefinition:
                return CommentBackgroundPrefab;
            default:
                Logger.Error("Unknown block type: " + definition.GetType().Name);
                return null;
        }
    }

    /// <summary>
    /// A shape without an arm of its own gets the plain body and no error, unlike an unknown shape
    /// of a data block. A new instruction shape that needs another body must therefore be added
    /// here, or it silently looks plain. BlockShape.Comment leads to the same template as an
    /// ICommentBlockDefinition.
    /// </summary>
    private Template GetInstructionPrefab(BlockShape shape) => shape switch
    {
        BlockShape.Start => StartInstructionBackgroundPrefab,
        BlockShape.End => EndInstructionBackgroundPrefab,
        BlockShape.Loop => LoopInstructionBackgroundPrefab,
        BlockShape.Switch => SwitchInstructionBackgroundPrefab,
        BlockShape.LoopForever => LoopForeverInstructionBackgroundPrefab,
        BlockShape.Context => ContextVariantInstructionBackgroundPrefab,
        BlockShape.Comment => CommentBackgroundPrefab,
        _ => InstructionBackgroundPrefab,
    };
}
