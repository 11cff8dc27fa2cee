using System.Collections;

namespace Halix;

/// <summary>
/// A part of a screen that comes and goes. Showing and hiding each run three phases, one after the other; the middle one
/// plays the panel's modifiers and animators. A panel that is hidden has its object switched off.
/// </summary>
public class UIPanel : UiComponent
{
    public Action? onBeginShow;
    public Action? onBeginHide;
    public Action? onBecameVisible;
    public Action? onBecameInvisible;

    /// <summary>The share of its state from which on an animator counts as done.</summary>
    private const float AnimatorEnd = 0.99f;

    private (bool IsVisible, bool Immediate) wish;
    private bool isMoving;
    private bool isHalfway;
    private bool isSwitchedOn = true;
    private bool isHeld;

    /// <summary>Changes only when a show or a hide has ended. A builder sets it for a panel that is there from the start.</summary>
    [Authored]
    public bool IsVisible { get; set; }

    public bool IsAnimating { get; protected set; }

    [Authored]
    public List<VisibilityModifier> ShowModifiers { get; set; } = [];

    [Authored]
    public List<VisibilityAnimation> ShowAnimations { get; set; } = [];

    [Authored]
    public List<VisibilityModifier> HideModifiers { get; set; } = [];

    [Authored]
    public List<VisibilityAnimation> HideAnimations { get; set; } = [];

    /// <summary>What switches its input: the one on its own object unless another is set.</summary>
    [Authored]
    public CanvasGroup? CanvasGroup { get; set; }

    /// <summary>Whether it holds the input of all panels while it comes or goes.</summary>
    protected virtual bool HoldsInput => false;

    /// <summary>Called once, by its <see cref="UICanvas"/>.</summary>
    public void Setup()
    {
        DoSetup();
        wish = (IsVisible, true);
        Object.SetActive(IsVisible);
        foreach (var entry in IsVisible ? ShowModifiers : HideModifiers)
            entry.Modifier.Reset(isReverse: false);
        if (!IsVisible)
            return;

        // No routine runs within a hidden panel, but this one must be seen when that is shown.
        if (Object.ActiveInHierarchy)
            StartRoutine(Move(isShow: true, immediate: true));
        else
            Play(ShowModifiers, immediate: true);
    }

    /// <param name="immediate">Lets the modifiers jump to their ends. Animators take their time all the same.</param>
    public void Show(bool immediate) => Want(isVisible: true, immediate);

    /// <inheritdoc cref="Show"/>
    public void Hide(bool immediate) => Want(isVisible: false, immediate);

    /// <summary>
    /// Its own switch, which counts while nobody <see cref="UIManager.HoldInput">holds</see> its input. Switching it on also sets
    /// its canvas's flag, without the canvas's other panels being told.
    /// </summary>
    public virtual void SetInputEnabled(bool enabled)
    {
        if (enabled)
            Object.GetComponentInParent<UICanvas>()?.SetCanvasEnabled(true);
        isSwitchedOn = enabled;
        ApplyInput();
    }

    public void ResetModifiers(bool reverse) => ShowModifiers.ForEach(entry => entry.Modifier.Reset(reverse));

    internal void SetHeld(bool held)
    {
        isHeld = held;
        ApplyInput();
    }

    protected override void OnCreated() => FindOrAddGroup();

    /// <summary>Once, before it is first shown or switched off. The other panels of its canvas can be found by now.</summary>
    protected virtual void DoSetup()
    {
    }

    protected virtual IEnumerator DoPreShow(bool immediate)
    {
        yield break;
    }

    protected virtual IEnumerator DoShow(bool immediate) => PlayToEnd(ShowModifiers, ShowAnimations, immediate);

    protected virtual IEnumerator DoPostShow(bool immediate)
    {
        yield break;
    }

    protected virtual IEnumerator DoPreHide()
    {
        yield break;
    }

    protected virtual IEnumerator DoHide(bool immediate) => PlayToEnd(HideModifiers, HideAnimations, immediate);

    protected virtual IEnumerator DoPostHide()
    {
        yield break;
    }

    protected virtual void OnBecameVisible() => onBecameVisible?.Invoke();

    protected virtual void OnBecameInvisible()
    {
        Object.SetActive(false);
        onBecameInvisible?.Invoke();
    }

    private static void Play(List<VisibilityModifier> entries, bool immediate)
    {
        foreach (var (modifier, reverse, delay) in entries)
        {
            modifier.Reset(reverse);
            modifier.Go(delay == 0 ? modifier.Delay : delay, reverse, immediate);
        }
    }

    private static IEnumerator TriggerAndHold(VisibilityAnimation entry)
    {
        var animator = entry.Animator;
        if (!animator.HasParameter(entry.StateName))
            yield break;

        animator.Pose();
        animator.SetTrigger(entry.StateName);
        yield return null;
        animator.Speed = 0;
        try
        {
            yield return Pause.Seconds(entry.Delay);
        }
        finally
        {
            animator.Speed = 1;
        }
    }

    private static bool IsBusy(VisibilityAnimation entry) => entry.Animator.Current.NormalizedTime is >= 0 and < AnimatorEnd;

    /// <summary>What comes during a motion is done after it; of several wishes, the last.</summary>
    private void Want(bool isVisible, bool immediate)
    {
        wish = (isVisible, immediate);
        if (!isMoving)
            FollowWish();
    }

    private void FollowWish()
    {
        if (wish.IsVisible == IsVisible && !isHalfway)
            return;

        if (wish.IsVisible)
            Object.SetActive(true);
        if (IsActiveAndEnabled)
            StartRoutine(Move(wish.IsVisible, wish.Immediate));
    }

    /// <summary>When it fails, or its object is switched off meanwhile, the panel is left halfway: the next wish plays in full.</summary>
    private IEnumerator Move(bool isShow, bool immediate)
    {
        isMoving = isHalfway = IsAnimating = true;
        try
        {
            using var hold = HoldsInput ? UIManager.Instance?.HoldInput(this) : null;
            yield return isShow ? InternalDoShow(immediate) : InternalDoHide(immediate);
            isHalfway = IsAnimating = false;
            IsVisible = isShow;
            if (isShow)
                OnBecameVisible();
            else
                OnBecameInvisible();
        }
        finally
        {
            isMoving = IsAnimating = false;
        }

        FollowWish();
    }

    private IEnumerator InternalDoShow(bool immediate)
    {
        onBeginShow?.Invoke();
        yield return DoPreShow(immediate);
        yield return DoShow(immediate);
        yield return DoPostShow(immediate);
    }

    private IEnumerator InternalDoHide(bool immediate)
    {
        onBeginHide?.Invoke();
        yield return DoPreHide();
        yield return DoHide(immediate);
        yield return DoPostHide();
    }

    private IEnumerator PlayToEnd(List<VisibilityModifier> modifiers, List<VisibilityAnimation> animations, bool immediate)
    {
        Play(modifiers, immediate);
        var holds = animations.ConvertAll(entry => StartRoutine(TriggerAndHold(entry)));
        yield return null;

        // A trigger that was set late in a frame, as by a button's clip, isn't taken yet: its animator only seems done.
        foreach (var hold in holds)
            yield return hold;
        while (modifiers.Exists(static entry => entry.Modifier.IsAnimating) || animations.Exists(IsBusy))
            yield return null;
    }

    private void ApplyInput()
    {
        var group = FindOrAddGroup();
        group.IsInteractable = group.BlocksHits = isSwitchedOn && !isHeld;
    }

    private CanvasGroup FindOrAddGroup() => CanvasGroup ??= GetComponent<CanvasGroup>() ?? Object.AddComponent<CanvasGroup>();
}
