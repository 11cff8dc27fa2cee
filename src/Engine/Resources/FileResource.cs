using Engine.Drawing;
using Engine.Objects;

namespace Engine.Resources;

/// <summary>A packaged file, read when it is first asked for and again after what was read has been destroyed.</summary>
internal sealed class FileResource(PackagedFile file, ResourceKinds kinds) : IResource
{
    private readonly List<(Func<PackagedFile, object> Reader, object Made)> read = [];

    public PackagedFile File => file;

    /// <summary>All that has been made of it.</summary>
    public IEnumerable<object> Made => read.Select(entry => entry.Made);

    public T? As<T>() where T : class => (T?)As(typeof(T));

    public object? As(Type type)
    {
        if (kinds.ReaderFor(file.Extension, type) is not { } reader)
            return null;

        read.RemoveAll(entry => IsGone(entry.Made));
        foreach (var entry in read)
        {
            if (entry.Reader == reader)
                return entry.Made;
        }

        var fresh = reader(file);
        read.Add((reader, fresh));
        return fresh;
    }

    private static bool IsGone(object made) => made is Destroyable { IsCondemned: true } or Sprite { Texture.IsCondemned: true };
}
