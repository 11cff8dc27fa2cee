/*
 * Gives callers a trigger block's ITriggerInterpreter without a cast from Interpreter.
 */
namespace Programming;

internal interface ITriggerBlockDefinition : IInstructionBlockDefinition
{
    ITriggerInterpreter? TriggerInterpreter { get; }
}
