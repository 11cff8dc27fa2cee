namespace Engine.Resources;

/// <summary>Which types a packaged file can be read as, by its extension.</summary>
public sealed class ResourceKinds
{
    private readonly Dictionary<(string Extension, Type Type), Func<string, object>> readers = [];

    /// <param name="read">Makes the resource from the path of its file.</param>
    /// <param name="extensions">With their dot, such as ".png".</param>
    public void Add<T>(Func<string, T> read, params ReadOnlySpan<string> extensions) where T : class
    {
        foreach (var extension in extensions)
            readers[(extension, typeof(T))] = read;
    }

    internal Func<string, object>? ReaderFor(string extension, Type type) => readers.GetValueOrDefault((extension, type));
}
