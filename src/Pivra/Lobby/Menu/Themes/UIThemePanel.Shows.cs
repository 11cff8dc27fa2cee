/*
 * Plays the effects that follow once the theme list is in view. DoPostShow holds input and runs
 * two routines in turn: a flash on a newly marked theme, then the unlocks, where bricks fly from
 * themes to the free play box. An effect on a theme's button first scrolls to it with
 * DoCenterOnThemeButton. Prefs tells which highlights and unlocks have been played, and here only
 * the highlight is written back.
 */
using System.Collections;

namespace Halix;

// What is played once, when the list comes into view.
public sealed partial class UIThemePanel
{
    private const int Flashes = 3;

    private static readonly Pause UntilBricksArrive = Pause.Seconds(1);

    public override IEnumerator DoPostShow()
    {
        _lastSelectedTheme = null;
        SetupLocks();
        using var hold = UIManager.Instance?.HoldInput(this);
        yield return HighlightNewThemes();
        yield return DoPlayUnlocks();
    }

    public void OnUnlockBlockAnimationCompleted()
    {
        FreeplayBlockCompletedModifier?.Reset(isReverse: false);
        FreeplayBlockCompletedModifier?.Go(reverse: false, isImmediate: false);
    }

    private IEnumerator HighlightNewThemes()
    {
        var themes = _themeList!.Themes;
        var marked = Array.Find(themes, theme => theme is { ShouldBeHighlighted: true });
        if (marked is null || Prefs.GetThemeHasBeenHighlighted(marked) || GetButtonForTheme(marked) is not { } button)
            yield break;

        // The list comes to rest here after the flash, or at the first button if no theme is both
        // unlocked and unfinished.
        var next = Array.Find(themes, theme => theme is not null && theme.IsUnlocked() && !theme.IsCompleted());
        yield return DoCenterOnThemeButton(button, immediately: false);
        for (var flash = 0; flash < Flashes; flash++)
            yield return button.DoPlayWhiteTint();
        yield return DoCenterOnThemeButton((next is null ? null : GetButtonForTheme(next)) ?? Buttons[0], immediately: false);
        // Written last, so a flash that is cut short plays again at the next show.
        Prefs.SetThemeHasBeenHighlighted(marked, true);
    }

    private IEnumerator DoPlayUnlocks()
    {
        var freePlay = _themeList!.FreePlayTheme;
        var hasBox = FreePlayButton.Object.ActiveSelf && freePlay?.IsUnlocked() == true;
        if (hasBox && !Prefs.GetHasPlayedUnlockAnimation(freePlay!))
        {
            onReward?.Invoke();
            yield return FreePlayButton.DoPlayUnlock();
        }

        foreach (var button in Buttons)
        {
            // A missing theme gives null and fails the pattern, as a multiplier of 0 does.
            if (button.Theme?.GetUnlockMultiplier() is >= 1 and var multiplier && hasBox)
                yield return DoSendBricks(button, multiplier);
        }

        yield return DoUnlockThemes();
    }

    private IEnumerator DoSendBricks(ThemeButton from, int multiplier)
    {
        yield return DoCenterOnThemeButton(from, immediately: false);
        onReward?.Invoke();
        from.StartRoutine(from.DoPlayWhiteTint());
        UnlockAnimation.Setup(from.RectTransform, Destination);
        UnlockAnimation.PlayAnimation(multiplier);
        yield return UntilBricksArrive;

        FreePlayButton.PlayBlockUnlock();
        // The buttons share one UnlockAnimation, so the bricks of one must land before the next
        // calls Setup.
        while (UnlockAnimation.IsAnimating)
            yield return null;
    }

    private IEnumerator DoUnlockThemes()
    {
        ThemeButton? first = null;
        foreach (var button in Buttons.Skip(1))
        {
            if (button.Theme is not { } theme || !theme.IsUnlocked() || Prefs.GetHasPlayedUnlockAnimation(theme))
                continue;

            // If the second and fourth buttons unlock, the list visits both and then returns to
            // the second.
            first ??= button;
            yield return DoCenterOnThemeButton(button, immediately: false);
            onReward?.Invoke();
            yield return button.DoPlayUnlock();
        }

        if (first is not null)
            yield return DoCenterOnThemeButton(first, immediately: false);
    }
}
