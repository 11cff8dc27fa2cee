namespace StandIns.Hubs.Motors;

/// <summary>A command that takes its time: the movements of one motor, or of the two of a pair.</summary>
internal sealed class Run(IReadOnlyList<Movement> movements)
{
    public MovementState State
    {
        get
        {
            var state = MovementState.Completed;
            foreach (var movement in movements)
            {
                if (movement.State == MovementState.Replaced)
                    return MovementState.Replaced;
                if (movement.State == MovementState.UnderWay)
                    state = MovementState.UnderWay;
            }

            return state;
        }
    }
}
