/*
 * Keeps the arrow hidden until the camera controller reports the end of its pan, then runs one
 * routine that scales it up once and afterwards bobs it without end. OnFirstUpdate stores the
 * authored scale and position before it subscribes, because DoAnimation overwrites both.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>Pops up over the getting-started model when the first pan has ended, and bobs until the child has been in any activity.</summary>
public sealed class LobbyArrowAnimation : Component
{
    private static readonly Pause BeforePopUp = Pause.Seconds(1);

    private Vector3 _targetScale;
    private Vector3 _targetPos;

    [Authored]
    public Curve ScaleCurve { get; set; } = Easing.Overshoot;

    /// <summary>What the arrow's height over its parent is multiplied by during one bob.</summary>
    [Authored]
    public Curve OffsetCurve { get; set; } = Curve.Constant(1);

    [Authored]
    public float ScaleDuration { get; set; } = 0.4f;

    [Authored]
    public float OffsetDuration { get; set; } = 0.8f;

    public void DoAnimation()
    {
        (Transform.LocalScale, Transform.LocalPosition) = (Vector3.Zero, _targetPos);
        Object.SetActive(true);
        // The event is raised again when a finished pan is asked for once more, and two routines
        // would both write the transform.
        StopAllRoutines();
        StartRoutine(PopUpAndBob());
    }

    protected override void OnFirstUpdate()
    {
        Object.SetActive(false);
        if (!Prefs.GetIsFirstTimeOpen())
            return;

        (_targetScale, _targetPos) = (Transform.LocalScale, Transform.LocalPosition);
        LobbyCameraController.Instance.onOnboardingAnimationComplete += DoAnimation;
        Prefs.onFirstStartEnded += Hide;
    }

    protected override void OnDestroyed()
    {
        LobbyCameraController.Instance?.onOnboardingAnimationComplete -= DoAnimation;
        Prefs.onFirstStartEnded -= Hide;
    }

    private void Hide() => Object.SetActive(false);

    private IEnumerator PopUpAndBob()
    {
        yield return BeforePopUp;
        for (var share = 0f; share < 1;)
        {
            // The last step may overshoot: with frames of 0.3 s and a ScaleDuration of 0.4, share
            // goes 0.75, 1.5, and the curve is read at 1.5.
            share += World.Clock.Delta / ScaleDuration;
            Transform.LocalScale = _targetScale * ScaleCurve.At(share);
            yield return null;
        }

        // The remainder survives the wrap, 1.05 going on from 0.05, so uneven frames don't shift
        // the rhythm.
        for (var share = 0f; ; share %= 1)
        {
            share += World.Clock.Delta / OffsetDuration;
            Transform.LocalPosition = _targetPos with { Y = OffsetCurve.At(share) * _targetPos.Y };
            yield return null;
        }
    }
}
