using Pivra;

namespace Programming;

/// <summary>The stopwatch that every scope has among its local variables.</summary>
internal static class TimerHelper
{
    private const string StartReferenceKey = "timer-start";
    private const string EndReferenceKey = "timer-end";
    private const double SecondsPerTick = 1e-7;

    /// <summary>UTC in seconds.</summary>
    public static double Now() => App.World.Clock.UtcNow.Ticks * SecondsPerTick;

    /// <param name="initialValue">What it shows at once, in seconds.</param>
    public static void StartTimer(double initialValue, IValueReadAccess scope)
    {
        scope.LocalVariableScope.SetValue(StartReferenceKey, Now() - initialValue);
        scope.LocalVariableScope.SetValue(EndReferenceKey, null);
    }

    public static void StopTimer(IValueReadAccess scope) => scope.LocalVariableScope.SetValue(EndReferenceKey, Now());

    /// <summary>In seconds; 0 when it was never started.</summary>
    public static double GetTimerValue(IValueReadAccess scope)
    {
        if (scope.LocalVariableScope.GetValue(StartReferenceKey) is not double start)
            return 0;

        var end = scope.LocalVariableScope.GetValue(EndReferenceKey) as double? ?? Now();
        return end - start;
    }
}
