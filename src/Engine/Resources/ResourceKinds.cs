namespace Engine.Resources;

/// <summary>Which types a packaged file can be read as, by its extension.</summary>
public sealed class ResourceKinds
{
    private readonly Dictionary<(string Extension, Type Type), Func<PackagedFile, object>> readers = [];

    /// <summary>The first type that is added for an extension is what such a file is to those who ask for any object.</summary>
    /// <param name="extensions">With their dot, such as ".png".</param>
    public void Add<T>(Func<PackagedFile, T> read, params ReadOnlySpan<string> extensions) where T : class
    {
        foreach (var extension in extensions)
        {
            readers[(extension, typeof(T))] = read;
            readers.TryAdd((extension, typeof(object)), read);
        }
    }

    internal Func<PackagedFile, object>? ReaderFor(string extension, Type type) => readers.GetValueOrDefault((extension, type));
}
