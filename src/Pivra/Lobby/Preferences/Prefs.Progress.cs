using Pivra.Services.Sync;

namespace Halix;

/// <summary>
/// The child's way through themes and activities. An activity that no theme of the loaded catalogue holds has no key
/// where the theme is part of it: it reads as false and stores nothing.
/// </summary>
public static partial class Prefs
{
    private const string ProgressResetKey = "Progress_Reset_Time";

    private static PivraProgressSynchroniser? Synchroniser => SynchronisationController.Instance?.PivraProgressSynchroniser;

    public static void ResetProgress()
    {
        foreach (var model in DataStorage.ModelList?.Models ?? [])
            model.SetAllThemesCompleted(completed: false, applyToTutorial: true);
        Save();
    }

    /// <summary>For the next child. What the reset takes away waits for the user, also which shows they have seen.</summary>
    public static void PutProgressAside(string userId)
    {
        Store.Change(keptBelow: WaitingKey(userId), change: () =>
        {
            SetProgressResetTime(default);
            ResetProgress();
        });
        Save();
    }

    public static void TakeProgressBack(string userId) => Store.TakeBack(WaitingKey(userId));

    /// <summary>Of the user's last reset that the preferences follow, in UTC.</summary>
    public static DateTime GetProgressResetTime() =>
        Store.Peek(ProgressResetKey) is long ticks and > 0 && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks, DateTimeKind.Utc) : default;

    public static void SetProgressResetTime(DateTime time) => SetAndSave(ProgressResetKey, time.Ticks);

    public static bool GetActivityCompleted(ActivityData data) => DataStorage.GetThemeOf(data) is { } theme && GetActivityCompleted(data.Model, theme, data);

    public static bool GetActivityCompleted(ModelType type, ActivityTheme theme, ActivityData data) => GetActivityCompleted(type, theme.Id, data.Id);

    public static bool GetActivityCompleted(ModelType type, int themeId, int activityId) => GetFlag(CompletedKey(type, themeId, activityId));

    public static void SetActivityCompleted(ModelType type, ActivityTheme theme, ActivityData data, bool value) => SetActivityCompleted(data, value);

    public static void SetActivityCompleted(ActivityData data, bool value, bool updateProgressSync = true)
    {
        if (DataStorage.GetThemeOf(data) is not { } theme)
            return;

        SetAndSave(CompletedKey(data.Model, theme.Id, data.Id), value);
        if (value && updateProgressSync)
            Synchroniser?.AddCompletedActivityToProgress(data.Id);
    }

    public static bool GetThemeCompleted(ModelType type, ActivityTheme theme) => GetThemeCompleted(type, theme.Id);

    public static bool GetThemeCompleted(ModelType type, int themeId) => GetFlag(CompletedKey(type, themeId));

    public static void SetThemeCompleted(ModelType type, ActivityTheme theme, bool value) => SetThemeCompleted(type, theme.Id, value);

    public static void SetThemeCompleted(ModelType type, int themeId, bool value) => SetAndSave(CompletedKey(type, themeId), value);

    public static bool GetIsUnlocked(ActivityData data) => GetFlag(KeyOf("ActivityUnlocked_", data));

    public static void SetIsUnlocked(ActivityData data, bool value, bool flushImmediately = true, bool updateProgressSync = true)
    {
        if (KeyOf("ActivityUnlocked_", data) is not { } key)
            return;

        SetFlag(key, value);
        if (flushImmediately)
            Save();
        if (value && updateProgressSync)
            Synchroniser?.AddUnlockedActivityToProgress(data.Id);
    }

    public static bool GetIsUnlocked(ActivityTheme theme) => GetFlag(KeyOf("ThemeUnlocked_", theme) + "_");

    public static void SetIsUnlocked(ActivityTheme theme, bool value, bool flushImmediately = true, bool updateProgressSync = true)
    {
        SetFlag(KeyOf("ThemeUnlocked_", theme) + "_", value);
        if (flushImmediately)
            Save();
        if (value && updateProgressSync)
            Synchroniser?.AddUnlockedThemeToProgress(theme.Id);
    }

    public static bool GetTutorialComplete(ActivityData activity) => GetFlag("Tutorial_" + activity.Id);

    public static void SetTutorialComplete(ActivityData activity, bool value) => SetFlag("Tutorial_" + activity.Id, value);

    public static int GetBuildingInstructionsIndex(ActivityData data) => Store.Get("BuildingInstructionsIndex_" + data.Id, 0);

    public static void SetBuildingInstructionsIndex(ActivityData data, int value) => Store.Set("BuildingInstructionsIndex_" + data.Id, value);

    public static bool GetHasEnteredActivity(ActivityData data) => GetFlag(VisitKey("", data));

    /// <summary>The first one entered ends the first start for good.</summary>
    public static void SetHasEnteredActivity(ActivityData data, bool value)
    {
        SetFlag(VisitKey("", data), value);
        if (value)
            EndFirstStart();
    }

    public static void EndFirstStart()
    {
        if (GetIsFirstTimeOpen())
            SetIsFirstTimeOpen(false);
        onFirstStartEnded?.Invoke();
    }

    public static bool GetHasSeenBuildingInstructions(ActivityData data) => GetFlag(VisitKey("BI_Seen_", data));

    /// <summary>Whoever is to see them for the first time begins on the first page.</summary>
    public static void SetHasSeenBuildingInstructions(ActivityData data, bool value)
    {
        SetFlag(VisitKey("BI_Seen_", data), value);
        if (!value)
            SetBuildingInstructionsIndex(data, 0);
    }

    public static bool GetHasPlayedActivityBlockUnlock(ActivityData data) => GetFlag(KeyOf("BlockUnlockPlayed_", data));

    public static void SetHasPlayedActivityBlockUnlock(ActivityData data, bool value) => SetFlag(KeyOf("BlockUnlockPlayed_", data), value);

    public static bool GetHasPlayedUnlockAnimation(ActivityData data) => GetFlag(KeyOf("UnlockPlayed_", data));

    public static void SetHasPlayedUnlockAnimation(ActivityData data, bool value) => SetFlag(KeyOf("UnlockPlayed_", data), value);

    public static bool GetHasPlayedFreeplayBlocks(ActivityData data) => GetFlag(KeyOf("FreeplayBlocksPlayed_", data));

    public static void SetHasPlayedFreeplayBlocks(ActivityData data, bool value) => SetFlag(KeyOf("FreeplayBlocksPlayed_", data), value);

    public static bool GetHasPlayedThemeBlockUnlock(ActivityTheme theme) => GetFlag(KeyOf("BlockUnlockPlayed_", theme));

    public static void SetHasPlayedThemeBlockUnlock(ActivityTheme theme, bool value) => SetFlag(KeyOf("BlockUnlockPlayed_", theme), value);

    public static bool GetHasPlayedUnlockAnimation(ActivityTheme theme) => GetFlag(KeyOf("UnlockPlayed_", theme) + "_");

    public static void SetHasPlayedUnlockAnimation(ActivityTheme theme, bool value) => SetFlag(KeyOf("UnlockPlayed_", theme) + "_", value);

    public static bool GetThemeHasBeenHighlighted(ActivityTheme theme) => GetFlag(KeyOf("Highlighted_", theme) + "_");

    public static void SetThemeHasBeenHighlighted(ActivityTheme theme, bool value) => SetFlag(KeyOf("Highlighted_", theme) + "_", value);

    public static bool GetHasReturnedToThemes(ActivityTheme theme) => GetFlag("HasReturnedToThemes_" + theme.Id);

    public static void SetHasReturnedToThemes(ActivityTheme theme, bool value) => SetFlag("HasReturnedToThemes_" + theme.Id, value);

    private static string WaitingKey(string userId) => $"OtherUser_{Uri.EscapeDataString(userId)}/";

    private static string CompletedKey(ModelType type, int themeId) => $"Completed_{type}_/Theme_{themeId}";

    private static string CompletedKey(ModelType type, int themeId, int activityId) => $"{CompletedKey(type, themeId)}/Activity_{activityId}";

    private static string KeyOf(string prefix, ActivityTheme theme) => $"{prefix}{theme.Model}_{theme.Id}";

    private static string? KeyOf(string prefix, ActivityData data) =>
        DataStorage.GetThemeOf(data) is { } theme ? $"{prefix}{data.Model}_{theme.Id}_{data.Id}" : null;

    private static string? VisitKey(string prefix, ActivityData data) =>
        DataStorage.GetThemeOf(data) is { } theme ? $"{prefix}{data.Model}_Theme_{theme.Id}_Actvitiy_{data.Id}" : null;

    private static bool GetFlag(string? key) => key is not null && Store.Get(key, false);

    private static void SetFlag(string? key, bool value)
    {
        if (key is not null)
            Store.Set(key, value);
    }
}
