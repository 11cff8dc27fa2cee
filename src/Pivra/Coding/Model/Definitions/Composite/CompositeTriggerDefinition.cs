/*
 * Defines a composite trigger from a record checked for the Start shape; both interpreters are
 * null, so neither runs it.
 */
using Programming.Persistence;

namespace Programming;

public sealed class CompositeTriggerDefinition(PCompositeBlockDefinition record)
    : AbstractCompositeBlockDefinition(record, OnlyShape(record, BlockShape.Start, "trigger")), ICompositeTriggerBlockDefinition
{
    public IInstructionInterpreter? Interpreter => null;

    public ITriggerInterpreter? TriggerInterpreter => null;
}
