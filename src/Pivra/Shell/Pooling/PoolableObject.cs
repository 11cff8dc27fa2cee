namespace Halix;

/// <summary>What a <see cref="Pool{T}"/> holds.</summary>
public interface PoolableObject
{
    /// <summary>Whether it is free to be handed out.</summary>
    bool IsAvailable();

    /// <summary>It is being handed out.</summary>
    void Activate();

    /// <summary>It is being given back.</summary>
    void Deactivate();
}
