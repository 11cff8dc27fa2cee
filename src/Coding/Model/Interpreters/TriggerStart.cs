namespace Programming;

/// <summary>The answer of a trigger that fires.</summary>
/// <param name="Thread">Not yet started.</param>
/// <param name="IsSelfInterrupting">Whether the trigger may fire again, and restart its strip, while that runs.</param>
public sealed record TriggerStart(StripExecutionThread Thread, bool IsSelfInterrupting);
