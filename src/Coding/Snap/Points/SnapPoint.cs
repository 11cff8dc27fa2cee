using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>
/// A place where a block connects to another. Connections are symmetric, and an empty lane is closed on itself: its two
/// inner points are then connected to each other.
/// </summary>
public sealed class SnapPoint
{
    public SnapPoint(
        string? name,
        SnapPointAttributes attributes,
        ISnapBlock block,
        CommonSnapPointBehaviour behaviour,
        SnapPointDimensionFormula dimensionFormula)
    {
        ArgumentNullException.ThrowIfNull(attributes);
        ArgumentNullException.ThrowIfNull(block);
        if (behaviour is not (IKnobBehaviour or ISocketBehaviour))
            throw new ArgumentException("Neither a knob nor a socket: " + behaviour?.GetType().Name);

        Name = name ?? "NoName";
        Attributes = attributes;
        SnapBlock = block;
        Behaviour = behaviour;
        DimensionFormula = dimensionFormula;
    }

    public SnapPoint(
        SnapPointAttributes attributes,
        ISnapBlock block,
        CommonSnapPointBehaviour behaviour,
        SnapPointDimensionFormula dimensionFormula)
        : this("No Name", attributes, block, behaviour, dimensionFormula)
    {
    }

    public string Name { get; }

    public SnapPointAttributes Attributes { get; }

    public ISnapBlock SnapBlock { get; }

    public CommonSnapPointBehaviour Behaviour { get; }

    /// <summary>The other end of the same lane; none on outer points.</summary>
    public SnapPoint? InnerPeer { get; internal set; }

    /// <summary>Where the point sits in the world; none until a view binds it. Nothing snaps to a point without one.</summary>
    public Transform? AttachPoint { get; set; }

    public SnapPointDimensionFormula DimensionFormula { get; }

    /// <summary>The dimensions as last computed; invalid until then.</summary>
    public SnapPointDimension CurrentDimensions { get; set; }

    public SnapPoint? ConnectedTo { get; internal set; }

    public bool IsSocket => Behaviour is ISocketBehaviour;

    public bool IsKnob => !IsSocket;

    /// <summary>Whether it is connected to another block: an empty lane counts as unconnected.</summary>
    public bool IsConnected => ConnectedTo is not null && ConnectedTo != InnerPeer;

    /// <summary>Whether its block hangs by it from the block before.</summary>
    public bool IsAnchorPoint => SnapBlock.AnchorSnapPoint == this;

    public Vector2 VisualPosition => AttachPoint is { Position: var position }
        ? new Vector2(position.X, position.Y) + Behaviour.VisualOffset
        : throw new InvalidOperationException($"{FullName} has no place: its block has no view. Test AttachPoint first.");

    public string FullName => SnapBlock.Name() + "." + Name;

    /// <summary>Whether this point and the other can be connected.</summary>
    /// <param name="connectAction">Links their behaviours; none unless they match.</param>
    /// <param name="allowInnerInner">See <see cref="SnapPointAttributes.PositionMatches"/>.</param>
    public bool Matches(SnapPoint other, out Action? connectAction, bool allowInnerInner)
    {
        connectAction = null;
        if (IsSocket == other.IsSocket || !Attributes.PositionMatches(other.Attributes, allowInnerInner))
            return false;

        connectAction = IsSocket ? ValidateCompatibility(other, this) : ValidateCompatibility(this, other);
        return connectAction is not null;
    }

    /// <returns>The action that links the behaviours; none when they don't fit.</returns>
    public static Action? ValidateCompatibility(SnapPoint knob, SnapPoint socket) =>
        (socket.Behaviour as ISocketBehaviour)?.ValidateKnob(knob.Behaviour);

    public override string ToString() => FullName;
}
