using System.Collections;
using Halix;
using Kivo.Core.Promises;
using Dates = System.Collections.Generic.Dictionary<int, System.DateTime>;

namespace Pivra.Services.Sync;

/// <summary>Keeps a dated copy of the progress in the preferences, and writes into them what other devices have reached or reset.</summary>
public sealed class PivraProgressSynchroniser()
    : StateSynchroniser<PivraProgressSynchroniser.Progress>(SynchronisationUtil.DataPath("SerialisedProgress.json"), SynchronisationUtil.PivraProgressSynchronisationIdentifier)
{
    public Progress LocalProgress => Local;

    private static DateTime Now => App.World.Clock.UtcNow;

    /// <summary>The activities that are done, though the preferences don't say so.</summary>
    private List<ActivityData> OnlyInRecord =>
    [
        .. Local.ActivityIdCompleted.Where(entry => entry.Value >= Local.ResetProgressTimeStamp)
            .Select(entry => DataStorage.GetActivity(entry.Key)).OfType<ActivityData>().Where(activity => !Prefs.GetActivityCompleted(activity)),
    ];

    /// <summary>Whether the preferences don't follow the last reset yet. Each takes things away once: by the next run the child may have begun them anew.</summary>
    private bool IsResetNew => Local.ResetProgressTimeStamp > Prefs.GetProgressResetTime();

    /// <summary>
    /// Call it when the catalogue is there. Preferences that were lost get their progress back from the record, since the child's
    /// projects lie behind free play's lock.
    /// </summary>
    public void Setup()
    {
        AddWhatOnlyPreferencesHold();
        if (OnlyInRecord.Count > 0)
            CoroutineRunner.GetOrCreate().RunCoroutine(UpdatePrefs());
    }

    public override void Reset()
    {
        base.Reset();
        Prefs.PutProgressAside(SynchronisationUtil.LatestUser);
    }

    public override void TakeBackFor(string userId)
    {
        Prefs.TakeProgressBack(userId);
        base.TakeBackFor(userId);
        AddWhatOnlyPreferencesHold();
    }

    /// <summary>It outdates all entries, also those from a device whose clock is ahead.</summary>
    public void UpdateResetTimestamp()
    {
        var entries = Local.ActivityIdCompleted.Values.Concat(Local.ActivityIdUnlocked.Values).Concat(Local.ThemeIdUnlocked.Values);
        Local.ResetProgressTimeStamp = entries.Select(date => date.AddTicks(1)).Append(Local.ResetProgressTimeStamp).Append(Now).Max();

        // Should only the preferences get written, the record must not pass for progress that they have lost.
        Prefs.SetProgressResetTime(Local.ResetProgressTimeStamp);
        SaveStateLocally();
    }

    public void AddCompletedActivityToProgress(int activityId) => Add(Local.ActivityIdCompleted, activityId);

    public void AddUnlockedActivityToProgress(int activityId) => Add(Local.ActivityIdUnlocked, activityId);

    public void AddUnlockedThemeToProgress(int themeId) => Add(Local.ThemeIdUnlocked, themeId);

    protected override async Promise Step() => await PullMergeAndPush("Could not download progress");

    protected override Progress FirstRecord()
    {
        var record = new Progress { ResetProgressTimeStamp = Prefs.GetProgressResetTime() };
        var date = Later(Now, record.ResetProgressTimeStamp);
        foreach (var theme in (DataStorage.ModelList?.Models ?? []).SelectMany(model => model.ThemeList.Themes))
        {
            if (Prefs.GetIsUnlocked(theme))
                record.ThemeIdUnlocked[theme.Id] = date;
            foreach (var activity in theme.ActivityDatas.Where(Prefs.GetIsUnlocked))
                record.ActivityIdUnlocked[activity.Id] = date;
            foreach (var activity in theme.ActivityDatas.Where(Prefs.GetActivityCompleted))
                record.ActivityIdCompleted[activity.Id] = date;
        }

        return record;
    }

    protected override void Merge(Progress other, Progress into)
    {
        into.ResetProgressTimeStamp = Later(into.ResetProgressTimeStamp, other.ResetProgressTimeStamp);
        Unite(other.ActivityIdCompleted, into.ActivityIdCompleted);
        Unite(other.ActivityIdUnlocked, into.ActivityIdUnlocked);
        Unite(other.ThemeIdUnlocked, into.ThemeIdUnlocked);
    }

    protected override void MergeIntoLocal(Progress other)
    {
        base.MergeIntoLocal(other);
        CoroutineRunner.GetOrCreate().RunCoroutine(UpdatePrefs());
    }

    private static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;

    private static void Unite(Dates other, Dates into)
    {
        foreach (var (id, date) in other)
            into[id] = Later(into.GetValueOrDefault(id), date);
    }

    private static void SetUnlocked(ActivityTheme theme, bool isUnlocked)
    {
        if (Prefs.GetIsUnlocked(theme) == isUnlocked)
            return;

        Prefs.SetIsUnlocked(theme, isUnlocked, flushImmediately: false, updateProgressSync: false);
        Prefs.SetHasPlayedUnlockAnimation(theme, isUnlocked);
    }

    private static void SetCompleted(ActivityData activity, bool isCompleted)
    {
        // What was done on another device has had its shows there. Only what was done here may still wait for them.
        if (Prefs.GetActivityCompleted(activity) != isCompleted)
        {
            Prefs.SetHasPlayedActivityBlockUnlock(activity, isCompleted);
            Prefs.SetHasPlayedFreeplayBlocks(activity, isCompleted);
            if (DataStorage.GetThemeOf(activity) is { } theme && theme.HasPlayedAllActivityUnlocks())
                Prefs.SetHasReturnedToThemes(theme, true);
            Prefs.SetActivityCompleted(activity, isCompleted, updateProgressSync: false);
        }

        Prefs.SetHasEnteredActivity(activity, isCompleted);
        Prefs.SetHasSeenBuildingInstructions(activity, isCompleted);
        if (activity.HasTutorial())
            Prefs.SetTutorialComplete(activity, isCompleted);
    }

    private static void SetUnlocked(ActivityData activity, bool isUnlocked)
    {
        if (Prefs.GetIsUnlocked(activity) != isUnlocked)
        {
            Prefs.SetIsUnlocked(activity, isUnlocked, flushImmediately: false, updateProgressSync: false);
            Prefs.SetHasPlayedUnlockAnimation(activity, isUnlocked);
            if (DataStorage.GetThemeOf(activity) is { } theme)
                Prefs.SetThemeHasBeenHighlighted(theme, true);
        }

        if (!isUnlocked)
            Prefs.SetHasSeenBuildingInstructions(activity, false);
    }

    /// <summary>What is reached after a reset counts, also when that was dated by a clock that is ahead.</summary>
    private void Add(Dates entries, int id)
    {
        entries[id] = Later(Now, Local.ResetProgressTimeStamp);
        SaveStateLocally();
    }

    /// <summary>
    /// They are written first, and the app may have ended before the record was. What they hold although they follow the last
    /// reset was reached since, whatever a clock has said.
    /// </summary>
    private void AddWhatOnlyPreferencesHold()
    {
        var reached = FirstRecord();
        Local.ResetProgressTimeStamp = Later(Local.ResetProgressTimeStamp, reached.ResetProgressTimeStamp);
        AddMissing(Local.ThemeIdUnlocked, reached.ThemeIdUnlocked);
        AddMissing(Local.ActivityIdUnlocked, reached.ActivityIdUnlocked);
        AddMissing(Local.ActivityIdCompleted, reached.ActivityIdCompleted);
    }

    private void AddMissing(Dates entries, Dates reached)
    {
        var latestReset = IsResetNew ? default : Local.ResetProgressTimeStamp;
        foreach (var id in reached.Keys.Where(id => !entries.TryGetValue(id, out var date) || date < latestReset))
            Add(entries, id);
    }

    private IEnumerator UpdatePrefs()
    {
        while (!DataStorage.IsReady)
            yield return null;

        var news = OnlyInRecord;
        Apply(Local.ThemeIdUnlocked, DataStorage.GetTheme, SetUnlocked);
        Apply(Local.ActivityIdCompleted, DataStorage.GetActivity, SetCompleted);
        Apply(Local.ActivityIdUnlocked, DataStorage.GetActivity, SetUnlocked);
        if (IsResetNew)
            Prefs.SetProgressResetTime(Local.ResetProgressTimeStamp);
        foreach (var model in news.Select(activity => activity.Model).Distinct())
            GrowFreePlay(model);
        Prefs.Save();
    }

    /// <summary>What was done on another device, or before the preferences were lost, brings its blocks too.</summary>
    private void GrowFreePlay(ModelType model)
    {
        try
        {
            FreePlayUtility.UnlockFreePlayPalette(model);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"Free play's palette has to wait for the next start: {error.Message}");
            Array.ForEach(FreePlayUtility.GetUserActivities(model), InstalledTemplates.Distrust);
        }
    }

    private void Apply<T>(Dates entries, Func<int, T?> find, Action<T, bool> set)
        where T : class
    {
        foreach (var (id, date) in entries)
        {
            var counts = date >= Local.ResetProgressTimeStamp;
            if ((counts || IsResetNew) && find(id) is { } item)
                set(item, counts);
        }
    }

    /// <summary>When each thing was last reached, by its id in the catalogue. What is older than the reset doesn't count.</summary>
    public sealed class Progress
    {
        public DateTime ResetProgressTimeStamp;
        public Dates ActivityIdCompleted = [];
        public Dates ActivityIdUnlocked = [];
        public Dates ThemeIdUnlocked = [];
    }
}
