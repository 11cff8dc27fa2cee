namespace Halix;

/// <summary>The hand that taps one place again and again. Its pivot is its fingertip.</summary>
public sealed class TutorialPressHand : UiComponent
{
    private HandSpot? _target;
    private float _defaultRotation;

    /// <summary>The tapping.</summary>
    [Authored]
    public UIScaleModifier ScaleModifier { get; set; } = null!;

    /// <summary>Fades it in forwards.</summary>
    [Authored]
    public UIModifier ColorModifier { get; set; } = null!;

    /// <summary>All that is seen of it.</summary>
    [Authored]
    public CanvasGroup Silhouette { get; set; } = null!;

    /// <summary>The way it points unless it is told another, in degrees: 0 is to the right, 90 upwards.</summary>
    [Authored]
    public float DefaultRotation
    {
        get => _defaultRotation;
        set => this.Turned(_defaultRotation = value);
    }

    public bool IsVisible => _target is not null;

    public void Show(HandSpot target, float? rotation = null)
    {
        Object.SetActive(true);
        _target = target;
        this.Turned(rotation ?? DefaultRotation);
        target.Place(RectTransform);

        ScaleModifier.Reset(isReverse: false);
        ColorModifier.onComplete = _ => ScaleModifier.Go(reverse: false, isImmediate: false);
        ColorModifier.Reset(isReverse: false);
        ColorModifier.Go(reverse: false, isImmediate: false);
    }

    public void Hide(bool immediately)
    {
        if (!IsVisible && !immediately)
            return;

        _target = null;
        ScaleModifier.SetPauseState(true);
        ColorModifier.onComplete = null;
        ColorModifier.Go(reverse: true, immediately);
    }

    /// <summary>The child has nothing to press while the hub finds its bearings.</summary>
    internal void OnCalibration(bool isRunning) => Silhouette.Alpha = isRunning ? 0 : 1;

    protected override void OnLateUpdate() => _target?.Place(RectTransform);
}
