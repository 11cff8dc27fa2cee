namespace Engine.Objects;

/// <summary>
/// Whatever can be destroyed: objects, components, and resources made at run time such as textures and sounds.
/// Destroying only marks it; it is gone after the frame's last updates. See <see cref="World.Destroy"/>.
/// </summary>
public abstract class Destroyable
{
    internal LifeStage Stage { get; set; }

    /// <summary>Whether it was marked for destruction. Look-ups and layout pass over it from then on.</summary>
    public bool IsCondemned => Stage != LifeStage.Alive;

    /// <summary>Frees what it holds. Runs once, in the step in which it goes.</summary>
    protected internal virtual void Release()
    {
    }
}
