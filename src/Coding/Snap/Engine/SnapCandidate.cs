using System.Numerics;

namespace Modules.SnapSystem.Engine;

/// <summary>One possible snap of a dragged set: the pair that the user aims at, and what else the same snap connects.</summary>
public sealed class SnapCandidate : IEquatable<SnapCandidate>
{
    public SnapCandidate(SnapPair mainPair, params SnapPair[] extraPairs)
    {
        if (mainPair is null)
            throw new ArgumentException("No main-pair");
        if (Array.Exists(extraPairs, pair => pair is null))
            throw new ArgumentException("Extra-pair is null");

        MainPair = mainPair;
        ExtraPairs = extraPairs;
    }

    public SnapPair MainPair { get; }

    public SnapPair[] ExtraPairs { get; }

    public IEnumerable<SnapPair> AllPairs => ExtraPairs.Prepend(MainPair);

    /// <summary>Where the placed point was seen when the candidate was collected.</summary>
    public Vector2 Position { get; set; }

    /// <summary>With it, the target is all that lies between the two positions.</summary>
    public Vector2? OtherPosition { get; set; }

    /// <summary>
    /// Whether the dragged set goes between two blocks that are now connected. Appending at the end of a lane is none.
    /// </summary>
    public bool IsMiddleSnap => ExtraPairs is [{ Placed: { IsConnected: true } placed }]
        && placed.ConnectedTo == MainPair.Placed
        && placed.Attributes is not { Surface: SnapSurface.Inner, PhysicalDirection: PhysicalDirection.Left };

    /// <summary>
    /// The dragged point at the far side of a snap into a strip, as long as it isn't applied. A lane around a loose strip has
    /// none: one aims with its beginning.
    /// </summary>
    public SnapPoint? OtherDraggedPoint => MainPair.Placed.IsConnected || MainPair.Dragged.IsConnected
        ? ExtraPairs.FirstOrDefault(pair => pair.Placed == MainPair.Placed.ConnectedTo || pair.Dragged == MainPair.Dragged.ConnectedTo)?.Dragged
        : null;

    /// <summary>Connects everything; nothing moves yet.</summary>
    public void Apply()
    {
        foreach (var pair in AllPairs)
            pair.Apply();

        EnsureConnectedWhenInner(MainPair.Placed);
        EnsureConnectedWhenInner(MainPair.Dragged);
    }

    public bool Equals(SnapCandidate? other) =>
        other is not null && other.MainPair == MainPair && other.ExtraPairs.AsSpan().SequenceEqual(ExtraPairs);

    public override bool Equals(object? obj) => Equals(obj as SnapCandidate);

    public override int GetHashCode() => AllPairs.Aggregate(0, (hash, pair) => hash ^ pair.GetHashCode());

    public override string ToString() => $"[SnapCandidate: MainPair={MainPair}, ExtraPairs={string.Join<SnapPair>(",", ExtraPairs)}]";

    private static void EnsureConnectedWhenInner(SnapPoint point)
    {
        if (point is { Attributes.Surface: SnapSurface.Inner, ConnectedTo: null })
            throw new InvalidOperationException("Unconnected inner: " + point.FullName);
    }

    public sealed class SnapPair : IEquatable<SnapPair>
    {
        private readonly Action? connectAction;

        /// <param name="connectAction">Links the behaviours of the two points.</param>
        public SnapPair(SnapPoint dragged, SnapPoint placed, Action? connectAction)
        {
            Dragged = dragged;
            Placed = placed;
            this.connectAction = connectAction;
            if (dragged is null || placed is null)
                throw new ArgumentException("Bad pair: " + this);
        }

        public SnapPoint Dragged { get; }

        public SnapPoint Placed { get; }

        public void Apply()
        {
            SnapModelLogic.Connect(Dragged, Placed);
            connectAction?.Invoke();
        }

        public bool Equals(SnapPair? other) => other is not null && other.Dragged == Dragged && other.Placed == Placed;

        public override bool Equals(object? obj) => Equals(obj as SnapPair);

        public override int GetHashCode() => Dragged.GetHashCode() ^ Placed.GetHashCode();

        public override string ToString() => $"[SnapPair: Dragged={Dragged?.FullName}, Placed={Placed?.FullName}]";
    }
}
