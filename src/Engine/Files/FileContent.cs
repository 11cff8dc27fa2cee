namespace Engine.Files;

/// <summary>
/// What a file holds, read at its first use. The disk may refuse a file for a moment, as while a virus scanner has it. That is
/// neither missing nor damaged: it is asked for again at each use. Until it has been read, there is only what is new, and
/// nothing may be written over it.
/// </summary>
/// <param name="read">Throws while the disk refuses the file. For a missing one it gives what to begin with.</param>
/// <param name="add">Adds what is new to what the file turns out to hold.</param>
/// <param name="warn">Hears of the first refusal.</param>
public sealed class FileContent<T>(Func<T> read, Action<T, T> add, Action<Exception>? warn = null)
    where T : class, new()
{
    private T? value;

    public bool IsRead { get; private set; }

    public T Value
    {
        get
        {
            try
            {
                return Read();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (value is null)
                    warn?.Invoke(error);
                return value ??= new T();
            }
        }
    }

    /// <exception cref="IOException">The disk refuses the file just now.</exception>
    public T Read()
    {
        if (IsRead)
            return value!;

        var stored = read();
        if (value is { } news)
            add(news, stored);
        Replace(stored);
        return stored;
    }

    /// <summary>Whatever the file holds counts no more.</summary>
    public void Replace(T content) => (value, IsRead) = (content, true);
}
