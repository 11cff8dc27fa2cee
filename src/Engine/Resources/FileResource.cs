using Engine.Objects;

namespace Engine.Resources;

/// <summary>A packaged file, read when it is first asked for and again after what was read has been destroyed.</summary>
internal sealed class FileResource(string file, ResourceKinds kinds) : IResource
{
    private readonly List<object> read = [];

    public T? As<T>() where T : class
    {
        read.RemoveAll(made => made is Destroyable thing && !thing.IsAlive());
        foreach (var made in read)
        {
            if (made is T known)
                return known;
        }

        if (kinds.ReaderFor(Path.GetExtension(file), typeof(T)) is not { } reader)
            return null;

        var fresh = (T)reader(file);
        read.Add(fresh);
        return fresh;
    }
}
