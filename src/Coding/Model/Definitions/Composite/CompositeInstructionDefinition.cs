/*
 * Defines a composite block that runs as an instruction, with a CompositeInstruction of its own as
 * interpreter. The shape comes from the record's explicit shape if it has one, and otherwise from
 * its number of lanes.
 */
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Programming;

internal sealed class CompositeInstructionDefinition(PCompositeBlockDefinition record)
    : AbstractCompositeBlockDefinition(record, ShapeOf(record)), ICompositeInstructionBlockDefinition
{
    public IInstructionInterpreter Interpreter { get; } = new CompositeInstruction();

    private static BlockShape ShapeOf(PCompositeBlockDefinition record) => record.shape switch
    {
        null => ShapeOfLanes(record),
        BlockShape.Regular or BlockShape.End => BlockShape.End,
        BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context => WithLanes(record, 1),
        BlockShape.Switch => WithLanes(record, 2),
        BlockShape.Start or BlockShape.BinaryInput or BlockShape.RegularData => throw UnsupportedShape(record, "instruction"),
        _ => throw UnknownShape(record),
    };

    /// <summary>
    /// Used only when the record names no shape. One lane gives Context if the record is colorable
    /// and Loop if not.
    /// </summary>
    private static BlockShape ShapeOfLanes(PCompositeBlockDefinition record) => record.numberOfInnerSequences switch
    {
        1 => record.colorable ? BlockShape.Context : BlockShape.Loop,
        2 => BlockShape.Switch,
        _ => BlockShape.Regular,
    };

    /// <summary>
    /// Keeps the chosen shape only if the lanes fit it: Switch with two lanes passes, Switch with
    /// one throws.
    /// </summary>
    private static BlockShape WithLanes(PCompositeBlockDefinition record, int lanes) => record.numberOfInnerSequences == lanes
        ? record.shape!.Value
        : throw new ProgramValidationException(
            $"Block \"{record.folder}\" must have exactly {lanes} inner sequence to assume the the shape: \"{record.shape}\"");
}
