namespace Programming;

/// <summary>
/// Owns textures, sprites and sounds for as long as something lives that needs them. Whoever makes a scope disposes it;
/// what other scopes own too stays until they have gone as well.
/// </summary>
public class BasicResourceScope : IDisposable
{
    private readonly HashSet<IDisposable> disposables = [];
    private readonly SharedResourceTracker sharedResourceTracker = SharedResourceTracker.Instance;

    public void AddResource(IDisposable disposable)
    {
        disposables.Add(disposable);
        sharedResourceTracker.AddOwner(disposable, this);
    }

    /// <summary>A sprite is owned together with its texture.</summary>
    /// <inheritdoc cref="DisposableEngineObject(Destroyable, bool)"/>
    public void AddResource(Destroyable engineObject, bool isEngineResource)
    {
        if (engineObject is Sprite sprite)
            AddResource(new DisposableEngineObject(sprite.Texture, isEngineResource));
        AddResource(new DisposableEngineObject(engineObject, isEngineResource));
    }

    public void Dispose()
    {
        foreach (var disposable in disposables)
            sharedResourceTracker.RemoveOwner(disposable, this);
        disposables.Clear();
        GC.SuppressFinalize(this);
    }
}
