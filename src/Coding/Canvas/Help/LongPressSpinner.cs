using System.Collections;
using System.Numerics;

namespace Programming;

/// <summary>A ring around the finger that closes while it is held. A short tap doesn't show it.</summary>
internal sealed class LongPressSpinner : UiComponent, ILongPressSpinner
{
    private const float ThresholdTime = 0.2f;

    /// <summary>How full it is after which share of its time.</summary>
    [Authored]
    public Curve SpinnerAnimation { get; set; } = Curve.Linear(0, 0, 1, 1);

    [Authored]
    public Image SpinnerImage { get; set; } = null!;

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    public bool IsActive => Object.ActiveSelf;

    /// <param name="centerScreenPosition">In pixels.</param>
    /// <param name="longPressTime">In seconds.</param>
    public void StartSpinner(Vector2 centerScreenPosition, float longPressTime)
    {
        BackgroundImage.Enabled = false;
        SpinnerImage.FillAmount = 0;
        Transform.Position = new Vector3(centerScreenPosition, 0);
        Object.SetActive(true);
        StartRoutine(Spin(longPressTime - ThresholdTime));
    }

    public void StopAndReleaseSpinnerToPool() => Object.SetActive(false);

    private IEnumerator Spin(float visibleTime)
    {
        yield return Pause.Seconds(ThresholdTime);

        BackgroundImage.Enabled = true;
        var startTime = World.Clock.Time;
        while (SpinnerImage.FillAmount < 1)
        {
            SpinnerImage.FillAmount = SpinnerAnimation.At((float)(World.Clock.Time - startTime) / visibleTime);
            yield return null;
        }
    }
}
