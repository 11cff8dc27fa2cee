namespace Programming;

/// <summary>Walks along a strip, block by block.</summary>
public class StripExecutionThread(IValueAndEventScope scope) : ExecutionThread(scope);
