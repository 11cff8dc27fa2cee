/*
 * Defines a composite trigger, whose one CompositeTriggerInterpreter serves both as
 * TriggerInterpreter and as the Interpreter that instruction code asks for.
 */
using Programming.Persistence;

namespace Programming;

internal sealed class CompositeTriggerDefinition(PCompositeBlockDefinition record)
    : AbstractCompositeBlockDefinition(record, OnlyShape(record, BlockShape.Start, "trigger")), ICompositeTriggerBlockDefinition
{
    public ITriggerInterpreter TriggerInterpreter { get; } = new CompositeTriggerInterpreter();

    public IInstructionInterpreter Interpreter => TriggerInterpreter;
}
