using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>The tile of one activity in the model menu.</summary>
public sealed class ActivityButton : ButtonBehaviour, PoolableObject
{
    private const float SlideWay = 1300;

    // By the place in the row; what comes after the third sounds like that.
    private static readonly EAudioClip[] UnlockClips = [EAudioClip.FirstActivityUnlock, EAudioClip.SecondActivityUnlock, EAudioClip.ThirdActivityUnlock];
    private static readonly EAudioClip[] HintClips = [EAudioClip.FirstKeyActivityJump, EAudioClip.SecondKeyActivityJump, EAudioClip.ThirdKeyActivityJump];

    private Material _greyscaleMaterial = null!;
    private Vector2 _originGraphicPosition;
    private bool _isLocked;
    private bool isForcedOpen;
    private int place;

    /// <summary>Only while its activity is unlocked.</summary>
    public event Action<ActivityButton>? onActivityClicked;

    [Authored] public Image ActivityImage { get; set; } = null!;
    [Authored] public UIActivityUnlockBlocks ActivityUnlockIcon { get; set; } = null!;

    /// <summary>One of each for each place in the row.</summary>
    [Authored] public EngineObject[] Clamps { get; set; } = [];
    [Authored] public EngineObject[] Decorations { get; set; } = [];

    [Authored] public EngineObject LockedImage { get; set; } = null!;
    [Authored] public UnlockAnimator UnlockAnimator { get; set; } = null!;
    [Authored] public UIMaterialPropertyModifier GreyscaleModifier { get; set; } = null!;

    [Authored] public UIModifier[] SelectedModifiers { get; set; } = [];
    [Authored] public UIModifier[] NotSelectedModifiers { get; set; } = [];
    [Authored] public UIRotationModifier SwingInModifier { get; set; } = null!;

    /// <summary>The wiggle that tells which activity comes next.</summary>
    [Authored] public UIRotationModifier AvailableModifier { get; set; } = null!;

    /// <summary>Starts from the tile's place in the row.</summary>
    [Authored] public UITranslateModifier TransitionModifier { get; set; } = null!;

    public ActivityData? Data { get; private set; }

    public bool IsAnimating { get; set; }

    public float SwingModifierDuration => SwingInModifier.Duration;

    public bool IsAvailable() => !Object.ActiveSelf;

    public void Activate()
    {
    }

    public void Deactivate()
    {
    }

    /// <summary>An activity that has just earned its unlocking stays locked until that has been shown.</summary>
    public void Setup(ActivityData data, int index, Sprite? activityImage, Material greyscaleMaterial)
    {
        Object.SetActive(true);
        Object.Name = $"Activity {data.Id}";
        (Data, _greyscaleMaterial, place) = (data, greyscaleMaterial, index);
        ActivityImage.Sprite = activityImage;
        ActivityImage.RectTransform.AnchoredPosition = _originGraphicPosition + data.ImageId.Offset;
        ActivityImage.Turned(DataStorage.Config?.ActivityPassRotations.ElementAtOrDefault(index) ?? 0);
        ActivityImage.Object.SetActive(activityImage is not null);

        SetLocked(!data.IsUnlocked() || (!Prefs.GetHasPlayedUnlockAnimation(data) && data.UnlockConditions.Length > 0));
        SetDecorations(index);
        ActivityUnlockIcon.DoSetup(data);
        IsAnimating = false;
    }

    public void SetLocked(bool isLocked)
    {
        _isLocked = isLocked;
        Interactable = !isLocked;
        LockedImage.SetActive(isLocked);
        if (isLocked)
            UnlockAnimator.Reset();
        GreyscaleModifier.SetGrey(ActivityImage, isLocked ? _greyscaleMaterial : null);
    }

    public void SetDecorations(int index)
    {
        for (var i = 0; i < Clamps.Length; i++)
        {
            Clamps[i].SetActive(i == index);
            Decorations[i].SetActive(i == index);
        }
    }

    public void PlaySelectedTween(bool immediate)
    {
        ButtonAnimator?.SetTrigger(ButtonAnimation.GetKey(NormalTrigger));
        StartRoutine(DoPlayModifiers(SelectedModifiers, immediate));
    }

    public void PlayNotSelectedTween() => StartRoutine(DoPlayModifiers(NotSelectedModifiers, immediate: false));

    public void PlaySwingInAnimation(bool immediately) => StartRoutine(DoPlayModifiers([SwingInModifier], immediately));

    public void PlayNextAvailableHint()
    {
        AvailableModifier.Reset(isReverse: false);
        AvailableModifier.Go(reverse: false, isImmediate: false);
        AvailableModifier.onStarted = wiggle =>
        {
            wiggle.onStarted = null;
            PlayOfPlace(HintClips);
        };
    }

    /// <summary>The selected tile drops, and the others part. In reverse all come back from the sides.</summary>
    public void PlaySlideOutAnimation(bool selected, int index, bool reverse, bool immediately)
    {
        var way = selected && !reverse ? new Vector2(0, -SlideWay) : new Vector2(index == 0 ? -SlideWay : SlideWay, 0);
        TransitionModifier.SetTo(TransitionModifier.From + way);
        TransitionModifier.Reset(reverse);
        TransitionModifier.Go(reverse, immediately);
    }

    public IEnumerator DoPlayUnlock()
    {
        IsAnimating = true;
        var padlock = StartRoutine(UnlockAnimator.DoPlayAnimation());
        StartRoutine(DoSoundUnlock());
        Interactable = true;
        Data!.Unlock();
        if (_isLocked && ActivityImage.Object.ActiveSelf)
            yield return GreyscaleModifier.DoColour(ActivityImage, _greyscaleMaterial);
        yield return padlock;

        SetLocked(false);
        IsAnimating = false;
    }

    public IEnumerator DoPlayBlockUnlock()
    {
        IsAnimating = true;
        yield return ActivityUnlockIcon.DoPlayUnlock();
        Prefs.SetHasPlayedActivityBlockUnlock(Data!, true);
        IsAnimating = false;
    }

    public void Unload()
    {
        StopAllRoutines();
        AvailableModifier.Reset(isReverse: false);
        SelectedModifiers.ResetModifiers(reverse: false);
        ActivityImage.Sprite = null;
        GreyscaleModifier.SetGrey(ActivityImage, grey: null);
    }

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        isForcedOpen = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        onClicked += OnActivityClicked;
        onLongPress += OnLongPress;
        _originGraphicPosition = ActivityImage.RectTransform.AnchoredPosition;
    }

    /// <summary>The end of the long press that has unlocked it is no tap.</summary>
    private void OnActivityClicked()
    {
        AvailableModifier.Reset(isReverse: false);
        if (Data?.IsUnlocked() == true && !isForcedOpen)
            onActivityClicked?.Invoke(this);
    }

    private void OnLongPress()
    {
        if (Data?.IsUnlocked() != false)
            return;

        isForcedOpen = true;
        StartRoutine(DoPlayUnlock());
    }

    /// <summary>The padlock is heard first, where there is one.</summary>
    private IEnumerator DoSoundUnlock()
    {
        if (_isLocked)
            yield return Pause.Seconds(LockBuilder.TearsAfter);
        PlayOfPlace(UnlockClips);
    }

    private void PlayOfPlace(EAudioClip[] clips) => AudioManager.Instance?.PlaySfx(clips[Math.Min(place, clips.Length - 1)]);

    private IEnumerator DoPlayModifiers(UIModifier[] modifiers, bool immediate)
    {
        IsAnimating = true;
        modifiers.PlayModifiers(reverse: false, immediate);
        while (modifiers.IsAnimating())
            yield return null;
        IsAnimating = false;
    }
}
