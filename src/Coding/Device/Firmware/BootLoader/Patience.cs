using System.Collections;

namespace KivoDeviceSDK;

/// <summary>How long an update waits for something, and how often it looks.</summary>
internal sealed class Patience(double seconds, double checkPeriod = Patience.CHECK_PERIOD_SECONDS)
{
    public const double CHECK_PERIOD_SECONDS = 0.1;
    public const double RESPONSE_CHECK_PERIOD_SECONDS = 0.005;

    private readonly Pause pause = Pause.RealSeconds(checkPeriod);

    /// <summary>Doesn't pause when the condition holds already. What comes true only in the last period is too late.</summary>
    /// <param name="onTimeout">Gives the exception that ends the update.</param>
    public IEnumerator Await(Clock clock, Func<bool> condition, Func<FlashingException> onTimeout)
    {
        var end = clock.Time + seconds;
        while (!condition())
        {
            yield return pause;
            if (clock.Time >= end)
                throw onTimeout();
        }
    }
}
