/*
 * Pairs a model with its themes and can set the stored progress of them all at once.
 */
namespace Halix;

public sealed class ModelListEntry(ModelType type, ActivityThemeList themes)
{
    public ModelListEntry()
        : this(default, new ActivityThemeList(default))
    {
    }

    public ModelType Type { get; } = type;

    public ActivityThemeList ThemeList { get; } = themes;

    public void SetAllThemesCompleted(bool completed, bool applyToTutorial)
    {
        foreach (var theme in ThemeList.Themes)
        {
            // The stored unlock flag is cleared even when completed is true; only the free play
            // theme below follows that argument.
            if (theme.UnlockConditions.Length > 0)
                Prefs.SetIsUnlocked(theme, false, flushImmediately: false);
            theme.SetActivitiesCompleted(completed, applyToTutorial);
        }

        if (ThemeList.FreePlayTheme is { } freePlay)
        {
            Prefs.SetIsUnlocked(freePlay, completed, flushImmediately: false);
            Prefs.SetHasPlayedUnlockAnimation(freePlay, completed);
        }

        // The unlock flags above were set without flushing, so this one write stores them
        // together.
        Prefs.Save();
    }
}
