/*
 * Wraps a value that is already at hand as a finished load, with nothing to wait for.
 */
namespace Programming;

/// <summary>What is there already.</summary>
internal sealed class DummyLoadOperation<T>(T? value) : ILoadOperation<T>
{
    public bool IsDone => true;

    public object? Yieldable => null;

    public T? Result => value;

    public string ErrorText => "";

    public void Dispose()
    {
    }
}
