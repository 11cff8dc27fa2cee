namespace Programming;

/// <summary>Something that is there at once, or being loaded.</summary>
public interface ILoadOperation<out T> : IDisposable
{
    bool IsDone { get; }

    /// <summary>What a routine can wait on; none when there is nothing to wait for.</summary>
    object? Yieldable { get; }

    T? Result { get; }

    /// <summary>Null or empty on success.</summary>
    string? ErrorText { get; }
}
