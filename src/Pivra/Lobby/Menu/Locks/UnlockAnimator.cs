/*
 * Plays the opening of a padlock and its tape together, as a routine that a caller can wait for.
 * DoPlayAnimation fires the trigger on both animators and lasts until those it fired are nearly
 * done; Reset returns the tape to idle for another use.
 */
using System.Collections;

namespace Halix;

/// <summary>Opens the padlock of a theme or an activity, and tears its tape off.</summary>
public sealed class UnlockAnimator : Component
{
    public const string IdleState = "Idle";
    public const string UsualTrigger = "Unlock";

    private const float AsGoodAsDone = 0.95f;

    [Authored]
    public Animator? PadlockAnimator { get; set; }

    [Authored]
    public Animator? TapeAnimator { get; set; }

    [Authored]
    public string Trigger { get; set; } = UsualTrigger;

    /// <summary>Ends at once where no padlock is shown.</summary>
    public IEnumerator DoPlayAnimation()
    {
        var isTapeTorn = Fire(TapeAnimator);
        if (!Fire(PadlockAnimator))
            yield break;

        // Gives the animators a frame to take the trigger, or IsPlaying could judge the idle
        // state.
        yield return null;
        AudioManager.Instance?.PlaySfx(EAudioClip.PadlockOpen);
        while (IsPlaying(PadlockAnimator!) || (isTapeTorn && IsPlaying(TapeAnimator!)))
            yield return null;
    }

    public void Reset() => TapeAnimator?.Play(IdleState);

    /// <summary>
    /// An animator that is switched off counts as finished, so the wait can't hang on it.
    /// </summary>
    private static bool IsPlaying(Animator animator) => animator.IsActiveAndEnabled && animator.Current.NormalizedTime < AsGoodAsDone;

    private bool Fire(Animator? animator)
    {
        if (animator is not { IsActiveAndEnabled: true } || !animator.HasParameter(Trigger))
            return false;

        animator.SetTrigger(Trigger);
        return true;
    }
}
