using System.Collections;

namespace Halix;

/// <summary>The curtain before the creative canvas. It opens and closes on a tap, and stays as it was left.</summary>
public sealed class PortalCurtainObject : InteractiveLobbyObject
{
    /// <summary>The clip is put in its place by hand.</summary>
    private const float StandStill = 0.00001f;

    private bool _isAnimating;

    [Authored]
    public Animator Animator { get; set; } = null!;

    [Authored]
    public float Duration { get; set; } = 1;

    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    /// <summary>The place in the clip, from 0 to 1, at which it is down.</summary>
    [Authored]
    public float From { get; set; }

    [Authored]
    public float To { get; set; } = 1;

    [Authored]
    public string AnimationName { get; set; } = "CurtainMovement";

    /// <summary>0 is down, 1 is up.</summary>
    public float Progress { get; private set; }

    /// <summary>During a motion it changes only what is stored.</summary>
    /// <param name="reverse">Opens it.</param>
    public void PlayAnimation(bool reverse, bool immediate)
    {
        Prefs.SetIsPortalCurtainDown(!reverse);
        if (!_isAnimating)
            StartRoutine(Move(isOpening: reverse, immediate));
    }

    protected override void OnCreated()
    {
        Animator.Speed = StandStill;
        PlayAnimation(reverse: !Prefs.GetIsPortalCurtainDown(), immediate: true);
        LobbyRoot.Instance?.onModelButtonClicked += OnModelButtonClicked;
    }

    protected override void OnClicked() => PlayAnimation(reverse: Progress == 0, immediate: false);

    private void OnModelButtonClicked(ModelButton button)
    {
        if (button.Model == ModelType.CreativeCanvas && Progress == 0)
            PlayAnimation(reverse: true, immediate: false);
    }

    private IEnumerator Move(bool isOpening, bool immediate)
    {
        _isAnimating = true;
        var target = isOpening ? 1 : 0;
        Progress = immediate ? target : MathF.Round(Progress);
        if (!immediate)
            AudioManager.Instance?.PlaySfx(isOpening ? EAudioClip.CreativeCanvasCurtainUp : EAudioClip.CreativeCanvasCurtainDown);
        while (Progress != target)
        {
            Progress = Math.Clamp(Progress + (isOpening ? 1 : -1) * World.Clock.Delta / Duration, 0, 1);
            PositionClip();
            yield return null;
        }

        PositionClip();
        _isAnimating = false;
    }

    private void PositionClip() => Animator.Play(AnimationName, float.Lerp(From, To, Curve.At(Progress)));
}
