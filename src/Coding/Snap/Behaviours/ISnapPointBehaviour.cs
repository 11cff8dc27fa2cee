using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>What a connection means to the block: the snap engine's way of telling the blocks that they are joined.</summary>
public interface ISnapPointBehaviour
{
    void OnDisconnect();

    /// <summary>The behaviour at the other end.</summary>
    ISnapPointBehaviour? AnyPeer { get; }

    /// <summary>How far from its attach point the snap point is seen.</summary>
    Vector2 VisualOffset { get; }
}
