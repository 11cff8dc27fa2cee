namespace Programming;

/// <summary>A cooperative thread of a program run.</summary>
public abstract class ExecutionThread(IValueAndEventScope scope)
{
    public IValueAndEventScope Scope { get; } = scope;
}
