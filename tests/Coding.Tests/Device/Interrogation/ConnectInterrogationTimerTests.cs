/*
 * Checks when ConnectInterrogationTimer ends an interrogation, and whether as completed or
 * aborted. Each case schedules the hub's alerts, properties and services as routines on the
 * simulated clock, steps 10 seconds and compares the one ending and the last log line. A tick
 * starts a fresh idle wait of 2.5 seconds, and a global check falls at 3 seconds.
 */
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using KivoDeviceSDK;

namespace Coding.Tests.Device.Interrogation;

public sealed class ConnectInterrogationTimerTests : AppTest
{
    /// <summary>
    /// Lies beyond the 10 seconds stepped, so such a tick does not come.
    /// </summary>
    private const double Never = 100;

    [Theory]
    [InlineData(0.2, 0.2, 0.2, 2.7, "Interrogation completed.")]
    [InlineData(0.6, 0.7, 0.8, 3, "Interrogation completed.")]
    [InlineData(0.6, 0.7, 5, 5, "Interrogation completed.")]
    [InlineData(0.6, 0.7, 6, 5.5, "Interrogation aborted: Idle timeout.")]
    [InlineData(0.2, Never, 0.1, 2.7, "Interrogation aborted: Idle timeout.")]
    [InlineData(0.6, Never, 0.1, 3, "Interrogation aborted: Hub properties missing at global timeout")]
    [InlineData(Never, 0.6, 0.1, 3, "Interrogation aborted: Hub alerts missing at global timeout")]
    [InlineData(Never, Never, Never, 3, "Interrogation aborted: Hub alerts missing at global timeout")]
    public void It_waits_for_everything_but_not_for_ever(
        double alertsAt, double propertiesAt, double servicesAt, double end, string outcome)
    {
        var log = new RecordingAppender { LevelFilter = LogLevel.INFO };
        LogManager.RootLevel = LogLevel.INFO;
        LogManager.AddAppender(log);
        var endings = new List<(double, bool)>();
        // With servicesAt at Never, no service counts as missing from the start.
        var isServiceMissing = servicesAt < Never;
        var timer = new ConnectInterrogationTimer(
            World.Runner, () => !isServiceMissing, success => endings.Add((Math.Round(World.Clock.Time, 1), success)));

        At(alertsAt, timer.GotHubAlerts);
        At(propertiesAt, timer.GotHubProperties);
        At(3.0, timer.MinorProgressTick);
        At(servicesAt, () =>
        {
            isServiceMissing = false;
            timer.MajorProgressTick();
        });
        World.StepSeconds(10);

        Assert.Equal([(end, outcome == "Interrogation completed.")], endings);
        Assert.Equal(outcome, log.Records[^1].Text);

        void At(double time, Action tick) => World.Runner.StartRoutine(Tick(time, tick));

        System.Collections.IEnumerator Tick(double time, Action tick)
        {
            yield return Engine.Routines.Pause.Seconds(time);
            if (endings.Count == 0)
                tick();
        }
    }
}
