namespace Programming;

/// <summary>Watches over the trigger blocks of one type.</summary>
internal interface ITriggerInterpreter : IInstructionInterpreter
{
    /// <summary>Asked once in every run slice while the trigger is armed.</summary>
    /// <returns>What to start when the trigger fires now, else none.</returns>
    TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope);
}
