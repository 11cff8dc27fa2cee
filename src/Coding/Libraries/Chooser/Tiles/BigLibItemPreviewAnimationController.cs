using System.Collections;

namespace Programming;

/// <summary>Lets a tile throb while its sound plays.</summary>
internal sealed class BigLibItemPreviewAnimationController : Component
{
    private const float EaseBackSpeed = 2;

    private Routine? pulse;
    private bool stopPulseRoutine;
    private bool forceStopRoutine;

    [Authored]
    public Transform TransformToAnimate { get; set; } = null!;

    [Authored]
    public Curve PreviewAnimation { get; set; } = Easing.InOut;

    /// <summary>Gone through in a circle. The first is the rest.</summary>
    [Authored]
    public PreviewState[] PreviewStates { get; set; } = [new(0.52f, 1), new(0.34f, 1.1f), new(0.52f, 1), new(0.34f, 1.05f)];

    public void StartPreviewAnimation()
    {
        stopPulseRoutine = forceStopRoutine = false;
        if (pulse is not { IsDone: false })
            pulse = StartRoutine(Pulse());
    }

    /// <summary>Finishes its swing, and eases back.</summary>
    public void StopPreviewAnimation() => stopPulseRoutine = true;

    /// <summary>It is at rest in the next frame.</summary>
    public void InterruptAnimation() => stopPulseRoutine = forceStopRoutine = true;

    private IEnumerator Pulse()
    {
        var (source, target, speed) = (0, 1, 1f);
        while (true)
        {
            var (from, to) = (PreviewStates[source], PreviewStates[target]);
            for (var elapsed = 0f; elapsed * speed <= to.Time && !forceStopRoutine;)
            {
                elapsed += World.Clock.Delta;
                TransformToAnimate.Scaled(float.Lerp(from.Scale, to.Scale, PreviewAnimation.At(elapsed * speed / to.Time)));
                yield return null;
            }

            if (forceStopRoutine || (stopPulseRoutine && target == 0))
                break;

            TransformToAnimate.Scaled(to.Scale);
            (source, target, speed) = stopPulseRoutine ? (target, 0, EaseBackSpeed) : (target, (target + 1) % PreviewStates.Length, 1);
        }

        TransformToAnimate.Scaled(1);
    }

    /// <param name="Time">Seconds for the way to it.</param>
    public readonly record struct PreviewState(float Time, float Scale);
}
