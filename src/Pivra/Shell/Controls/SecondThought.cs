namespace Halix;

/// <summary>
/// What throws something away for good asks first, and only a considered tap is an answer: one that comes a full second
/// after the tap before it, wherever that was. So a double click never confirms, nor does hammering.
/// </summary>
public static class SecondThought
{
    private const double LeastRest = 1;

    extension(World world)
    {
        public bool IsTapConsidered => world.Input.RestBeforePress >= LeastRest;
    }
}
