using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>Base of both kinds: derive from <see cref="KnobBehaviour{KT,ST}"/> or <see cref="SocketBehaviour{KT,ST}"/>.</summary>
public abstract class CommonSnapPointBehaviour : ISnapPointBehaviour
{
    public abstract ISnapPointBehaviour? AnyPeer { get; }

    public abstract void OnDisconnect();

    public virtual Vector2 VisualOffset => Vector2.Zero;
}
