namespace StandIns.Hubs.Motors;

internal enum MovementState
{
    UnderWay,
    Completed,

    /// <summary>The motor was told something else before the end.</summary>
    Replaced,
}
