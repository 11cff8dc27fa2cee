/*
 * Shows the tiles of the chosen activity's theme over the box and slides them as the box goes.
 * DoSetup keeps the activity in _selectedData, and Slide does nothing while that is null. Forwards
 * the slide belongs to the exit and in reverse to the enter, the phases in which the base plays
 * ExitModifiers, where the box's own modifiers are.
 */
using System.Collections;

namespace Halix;

/// <summary>The tiles of a theme, of which one has been chosen. They slide off as the box goes.</summary>
public sealed class CardboardActivityLoadingScreen : CardboardLoadingScreen
{
    private ActivityData? _selectedData;

    [Authored]
    public UIActivityPanel ActivityPanel { get; set; } = null!;

    public override IEnumerator DoSetup(LoadingSceneInfo info, bool reverse)
    {
        ComposeBackground(info, reverse);
        // An activity that is unknown, has an empty image id or has no theme hides the panel
        // instead. _selectedData is then not set, so no slide is started later.
        if (DataStorage.GetActivity(info.ActivityId) is { ImageId.ImageId.Length: > 0 } activity && DataStorage.GetThemeOf(activity) is { } theme)
            yield return ShowTiles(theme, _selectedData = activity, reverse);
        else
            ActivityPanel.Object.SetActive(false);
        yield return base.DoSetup(info, reverse);
    }

    public override IEnumerator DoPlayLoadEnter(bool reverse, bool immediate)
    {
        if (reverse)
            Slide(reverse, immediate);
        return base.DoPlayLoadEnter(reverse, immediate);
    }

    public override IEnumerator DoPlayLoadExit(bool reverse, bool immediate)
    {
        if (!reverse)
            Slide(reverse, immediate);
        return base.DoPlayLoadExit(reverse, immediate);
    }

    private IEnumerator ShowTiles(ActivityTheme theme, ActivityData activity, bool reverse)
    {
        ActivityPanel.Setup(elementClicked: null);
        ActivityPanel.Show(theme, immediate: true);
        // The click and the slide below act on tiles, so they wait until the panel reports that it
        // is ready.
        while (!ActivityPanel.IsReady)
            yield return Pause.NextFrame;

        if (!reverse)
            ActivityPanel.ClickActivity(activity, immediate: true);
        yield return ActivityPanel.DoCardboardSlide(activity, reverse, immediately: true);
        yield return Pause.EndOfFrame;
    }

    private void Slide(bool reverse, bool immediate)
    {
        // Started as a routine of its own, so the tiles move while the base's modifiers play; the
        // enter or exit doesn't wait for them.
        if (_selectedData is not null)
            StartRoutine(ActivityPanel.DoCardboardSlide(_selectedData, reverse, immediate));
    }
}
