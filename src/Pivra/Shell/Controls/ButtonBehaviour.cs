namespace Halix;

/// <summary>The app's button. It tells its animator what the pointer does, and answers only while its canvas takes input.</summary>
public class ButtonBehaviour : Selectable, IPointerClickHandler
{
    public Action? onClicked;

    /// <summary>Raised once a press, also while it isn't interactable. The click still follows.</summary>
    public Action? onLongPress;

    private float _downTime;
    private bool _isDown;
    private bool looksPressed;

    [Authored]
    public Image? Image { get; set; }

    [Authored]
    public Animator? ButtonAnimator { get; set; }

    [Authored]
    public ButtonAnimationEnum NormalTrigger { get; set; } = ButtonAnimationEnum.Default;

    [Authored]
    public ButtonAnimationEnum PressedTrigger { get; set; }

    /// <summary>With one, it is up to the clip that this leads to to call <see cref="OnClicked"/>.</summary>
    [Authored]
    public ButtonAnimationEnum ReleasedTrigger { get; set; }

    /// <summary>What <see cref="PlayAudio"/> plays.</summary>
    [Authored]
    public EAudioClip Clip { get; set; } = EAudioClip.Button;

    /// <summary>In seconds.</summary>
    [Authored]
    public float LongPressDuration { get; set; } = 2;

    public override bool IsInteractable() => Object.GetComponentInParent<UICanvas>() is not { TakesInput: false } && base.IsInteractable();

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        _downTime = 0;
        _isDown = true;
        looksPressed = IsInteractable();
        if (looksPressed)
            SetTrigger(PressedTrigger);
    }

    /// <summary>It comes up again even if it was locked while it was held.</summary>
    public override void OnPointerUp(PointerEventData eventData)
    {
        base.OnPointerUp(eventData);
        _isDown = false;
        if (looksPressed || IsInteractable())
            SetTrigger(NormalTrigger);
        looksPressed = false;
    }

    public override void OnPointerExit(PointerEventData eventData)
    {
        base.OnPointerExit(eventData);
        _isDown = false;
    }

    public virtual void OnPointerClick(PointerEventData eventData)
    {
        if (!IsInteractable())
            return;

        if (ReleasedTrigger == ButtonAnimationEnum.None || !Takes(ReleasedTrigger))
        {
            OnClicked();
            return;
        }

        if (Takes(NormalTrigger))
            ButtonAnimator!.ResetTrigger(ButtonAnimation.GetKey(NormalTrigger));
        SetTrigger(ReleasedTrigger);
    }

    public virtual void OnClicked()
    {
        if (IsInteractable())
            onClicked?.Invoke();
    }

    /// <summary>It doesn't sound by itself: a clip of its animator calls this.</summary>
    public virtual void PlayAudio() => AudioManager.Instance?.PlaySfx(Clip);

    protected override void OnUpdate()
    {
        if (!_isDown)
            return;

        _downTime += World.Clock.Delta;
        if (_downTime < LongPressDuration || onLongPress == null)
            return;

        _isDown = false;
        onLongPress();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _isDown = false;
    }

    private bool Takes(ButtonAnimationEnum trigger) => ButtonAnimator.IsAlive() && ButtonAnimator.HasParameter(ButtonAnimation.GetKey(trigger));

    private void SetTrigger(ButtonAnimationEnum trigger)
    {
        if (Takes(trigger))
            ButtonAnimator!.SetTrigger(ButtonAnimation.GetKey(trigger));
    }
}
