/*
 * Drives the box that opens a theme's free play. Setup stores the theme and derives from it
 * whether the box can be pressed and whether the parcel wiggles; a click then hands that theme to
 * onThemeClicked. DoPlayUnlock, which a long press on a locked theme starts, unlocks the theme
 * only after the animation has run its length.
 */
using System.Collections;
using Pivra;

namespace Halix;

/// <summary>The box that leads to a model's free play, and catches the bricks that activities earn.</summary>
public sealed class FreeplayThemeButton : ButtonBehaviour
{
    public const string UNLOCK_TRIGGER = "BlockUnlock";
    public const string UNLOCKED_STATE = "Unlocked";
    public const string IS_SETUP = "IsSetup";

    private ActivityTheme? _theme;
    private Routine? unlockingByForce;

    public event Action<ActivityTheme?>? onThemeClicked;

    [Authored]
    public Animator BoxAnimator { get; set; } = null!;

    /// <summary>Tells that a friend has sent a project.</summary>
    [Authored]
    public EngineObject WigglingParcel { get; set; } = null!;

    public void Setup(ActivityTheme theme)
    {
        _theme = theme;
        SetLocked();
        UpdateWigglingParcel(theme);
        BoxAnimator.SetBool(IS_SETUP, true);
    }

    public void Unload() => BoxAnimator.SetBool(IS_SETUP, false);

    /// <summary>What the child has made, or got from a friend, is never locked away.</summary>
    public void SetLocked()
    {
        // Projects alone open the box. Without them the theme must be unlocked and its unlock
        // animation played, so one that is unlocked but not yet shown stays shut.
        Interactable = _theme is not null && ((_theme.IsUnlocked() && Prefs.GetHasPlayedUnlockAnimation(_theme)) || _theme.HasProjects());
        BoxAnimator.SetBool(UNLOCKED_STATE, Interactable);
    }

    public void UpdateWigglingParcel(ActivityTheme? theme)
    {
        if (theme is not null)
            WigglingParcel.SetActive(KivoIntegrationHandler.Instance is not { OfflineMode: true } && theme.HasUnopenedProjects());
    }

    public IEnumerator DoPlayUnlock()
    {
        BoxAnimator.SetTrigger(UNLOCKED_STATE);
        // The length is read a frame later, when the animator has had time to leave its former
        // state.
        yield return Pause.EndOfFrame;
        yield return Pause.Seconds(BoxAnimator.Current.Length);
        _theme?.Unlock();
        Interactable = true;
    }

    public void PlayBlockUnlock() => BoxAnimator.SetTrigger(UNLOCK_TRIGGER);

    public override void OnClicked()
    {
        if (!IsInteractable())
            return;

        base.OnClicked();
        onThemeClicked?.Invoke(_theme);
    }

    protected override void OnFirstUpdate() => onLongPress += OnLongPress;

    private void OnLongPress()
    {
        // An unlock that is still running blocks a second one.
        if (_theme?.IsUnlocked() == false && unlockingByForce is not { IsDone: false })
            unlockingByForce = StartRoutine(DoPlayUnlock());
    }
}
