using Pivra;

namespace Programming;

/// <summary>Something packaged, by its path. It is read at its first use and needs no waiting.</summary>
internal sealed class ResourceLoadOperation<T>(string path) : ILoadOperation<T>
    where T : class
{
    public bool IsDone => true;

    public object? Yieldable => null;

    /// <summary>None when there is none of this type.</summary>
    public T? Result => App.World.Resources.Load<T>(path);

    public string ErrorText => "";

    public void Dispose()
    {
    }
}
