namespace Programming;

/// <summary>Owns one thing, such as a sound while it plays.</summary>
internal sealed class SingletonResourceScope : BasicResourceScope
{
    /// <inheritdoc cref="DisposableEngineObject(Destroyable, bool)"/>
    public SingletonResourceScope(Destroyable engineObject, bool isEngineResource) => AddResource(engineObject, isEngineResource);
}
