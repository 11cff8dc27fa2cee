/*
 * Turns a tap on a lobby model into onClicked and plays the model's animations on request. Each
 * Play method starts a routine that sets a trigger on the animator and then waits: a fixed delay
 * for the selection, the length of the current animation for a fidget or reaction. Callers follow
 * progress through IsAnimating, IsAnimatingFidget and onFidgetFinished.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>A model as it stands in the lobby. What it does when it fidgets, reacts or is chosen is its animator's business.</summary>
public class ModelButton : InteractiveLobbyObject
{
    public const string SelectedTrigger = "Selected";
    public const string FidgetTrigger = "Fidget";
    public const string ReactionTrigger = "Reaction";
    public const string UnselectedTrigger = "Unselected";

    public Action<ModelButton>? onClicked;

    /// <summary>For whoever hides a model, to take it out of the round of fidgets.</summary>
    public Action<bool, ModelType>? onVisibilityChanged;

    /// <summary>A fidget or a reaction has ended.</summary>
    public Action? onFidgetFinished;

    [Authored]
    public ModelType Model { get; set; }

    /// <summary>Where the camera goes when the model is chosen.</summary>
    [Authored]
    public Transform? SelectedZoomPosition { get; set; }

    [Authored]
    public Animator? Animator { get; set; }

    /// <summary>Seconds from the tap until the menu opens.</summary>
    [Authored]
    public float DelayMenuTime { get; set; } = 1;

    [Authored]
    public Transform? ClickTransform { get; set; }

    [Authored]
    public UICardboardBackground.ECardboardSetupMode SetupMode { get; set; } = UICardboardBackground.ECardboardSetupMode.Full;

    [Authored]
    public EAudioClip Clip { get; set; } = EAudioClip.Button;

    [Authored]
    public EAudioClip FidgetClip { get; set; } = EAudioClip.None;

    [Authored]
    public ReactionAnimation[] ReactionModels { get; set; } = [];

    /// <summary>
    /// Falls back to the model's own position when no zoom position is set.
    /// </summary>
    public Vector3 CameraPosition => (SelectedZoomPosition ?? Transform).Position;

    public Vector3 ClickPosition => (ClickTransform ?? Transform).Position;

    /// <summary>While the selected animation runs.</summary>
    public bool IsAnimating { get; private set; }

    /// <summary>
    /// True only during a fidget; a reaction doesn't set it and is known only by onFidgetFinished.
    /// </summary>
    public bool IsAnimatingFidget { get; private set; }

    public void SetLocked(bool locked) => IsInteractive = !locked;

    public void SetSelectedTrigger() => Animator?.SetTrigger(SelectedTrigger);

    public void PlaySelectedAnimation() => StartRoutine(DoPlaySelectedAnimation());

    public void PlayFidget() => StartRoutine(DoPlayFidget());

    public void PlayReaction(float delay) => StartRoutine(DoPlayReaction(delay));

    /// <summary>
    /// Stops the animator by setting its speed to 0. The waits in the routines are separate pauses
    /// and aren't changed here.
    /// </summary>
    public void ToggleAnimationsPaused(bool paused) => Animator?.Speed = paused ? 0 : 1;

    public void Unselected() => TryTrigger(UnselectedTrigger);

    protected override void OnClicked() => onClicked?.Invoke(this);

    private IEnumerator DoPlaySelectedAnimation()
    {
        IsAnimating = true;
        AudioManager.Instance?.PlaySfx(Clip);
        SetSelectedTrigger();
        // Waits for the set time, not for the animation's end, so IsAnimating follows
        // DelayMenuTime even if the clip is longer or shorter.
        yield return Pause.Seconds(DelayMenuTime);
        IsAnimating = false;
    }

    private IEnumerator DoPlayFidget()
    {
        if (Animator is not { } animator)
            yield break;

        if (TryTrigger(FidgetTrigger))
        {
            IsAnimatingFidget = true;
            AudioManager.Instance?.PlaySfx(FidgetClip);
            // The animator needs a frame to act on the trigger; read sooner, Current would still
            // be the animation from before.
            yield return null;
            yield return Pause.Seconds(animator.Current.Length);
            IsAnimatingFidget = false;
        }

        // Raised even if the animator has no fidget trigger, so a round of fidgets can move on to
        // the next model.
        onFidgetFinished?.Invoke();
    }

    private IEnumerator DoPlayReaction(float delay)
    {
        if (Animator is not { } animator)
            yield break;

        // The delay comes before the trigger, so several models given 0, 0.2 and 0.4 react one
        // after another.
        yield return Pause.Seconds(delay);
        TryTrigger(ReactionTrigger);
        yield return null;
        yield return Pause.Seconds(animator.Current.Length);
        onFidgetFinished?.Invoke();
    }

    private bool TryTrigger(string name)
    {
        // Comparing with true covers a missing animator as well, as null is not true. Models whose
        // animator lacks a trigger are passed over without setting it.
        if (Animator?.HasParameter(name) != true)
            return false;

        Animator.SetTrigger(name);
        return true;
    }
}
