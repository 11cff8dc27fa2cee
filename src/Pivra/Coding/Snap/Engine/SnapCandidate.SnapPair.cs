/*
 * Joins a dragged snap point to a placed one; Apply connects them in the model before it runs the
 * optional action. Equality looks at the two points in their roles and ignores the action.
 */
namespace Modules.SnapSystem.Engine;

public sealed partial class SnapCandidate
{
    public sealed class SnapPair : IEquatable<SnapPair>
    {
        private readonly Action? connectAction;

        /// <param name="connectAction">Links the behaviours of the two points.</param>
        public SnapPair(SnapPoint dragged, SnapPoint placed, Action? connectAction)
        {
            Dragged = dragged;
            Placed = placed;
            this.connectAction = connectAction;
            // Comes after the assignments because the message uses ToString, which reads both
            // properties and copes with null.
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

        /// <summary>
        /// Swapping the points gives the same hash although Equals tells the pairs apart, which is
        /// only a collision.
        /// </summary>
        public override int GetHashCode() => Dragged.GetHashCode() ^ Placed.GetHashCode();

        public override string ToString() => $"[SnapPair: Dragged={Dragged?.FullName}, Placed={Placed?.FullName}]";
    }
}
