namespace Programming;

public interface ITriggerBlockDefinition : IInstructionBlockDefinition
{
    ITriggerInterpreter? TriggerInterpreter { get; }
}
