using Pivra;

namespace Programming;

/// <summary>Something to be freed by its kind. Two for the same thing are equal.</summary>
/// <param name="isEngineResource">Whether it ships with the app, so that it can be loaded again; otherwise it was made at run time.</param>
internal sealed class DisposableEngineObject(Destroyable engineObject, bool isEngineResource) : IDisposable
{
    private readonly Destroyable engineObject = engineObject;

    public void Dispose()
    {
        if (!isEngineResource)
            App.World.Destroy(engineObject);
        else if (engineObject is Texture texture)
            texture.Unload();
        else if (engineObject is AudioClip clip)
            clip.Unload();
    }

    public override bool Equals(object? obj) => obj is DisposableEngineObject other && other.engineObject == engineObject;

    public override int GetHashCode() => engineObject.GetHashCode();

    public override string ToString() => $"[{nameof(DisposableEngineObject)}: {engineObject}]";
}
