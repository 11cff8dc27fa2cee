namespace Pivra;

/// <summary>Runs from the moment it is made.</summary>
internal sealed class BuildingTimer(Clock clock)
{
    private double start = clock.RealTime;

    public void StartTimer() => start = clock.RealTime;

    /// <summary>In whole seconds.</summary>
    public float GetBuildingTime() => (float)Math.Round(clock.RealTime - start);
}
