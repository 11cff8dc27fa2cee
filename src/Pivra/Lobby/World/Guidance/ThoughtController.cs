using System.Collections;
using Modules.Common.Util;

namespace Halix;

/// <summary>A while after the lobby has come, one model dreams of an activity that the child hasn't completed yet.</summary>
public sealed class ThoughtController : Component
{
    private List<ThoughtAnimation> bubbles = [];

    [Authored]
    public int MillisecondsDelay { get; set; } = 7000;

    /// <summary>In milliseconds.</summary>
    [Authored]
    public int DisplayTimeOut { get; set; } = 5000;

    protected override void OnFirstUpdate()
    {
        bubbles = Object.GetComponentsInChildren<ThoughtAnimation>(withInactive: true);
        bubbles.ForEach(bubble => bubble.Object.SetActive(false));
        SceneChanger.Instance?.onSceneLoadEnded += OnSceneLoadEnded;
    }

    protected override void OnDestroyed() => SceneChanger.Instance?.onSceneLoadEnded -= OnSceneLoadEnded;

    private static IEnumerator LoadPicture(ThoughtAnimation bubble, ActivityData activity)
    {
        var loading = AssetBundleManager.Instance.LoadAssetAsync(activity.UIAssetBundleTag, activity.ImageId.ImageId, typeof(Sprite));
        try
        {
            yield return loading;
            if (loading.GetAsset<Sprite>() is { } picture)
                bubble.Setup(picture, activity.BackButtonMaskOffset);
        }
        finally
        {
            AssetBundleManager.Instance?.UnloadAssetBundle(activity.UIAssetBundleTag, force: false);
        }
    }

    private void OnSceneLoadEnded()
    {
        if (!Prefs.GetIsFirstTimeOpen() && CArrayUtility.GetRandom([.. OpenActivities()]) is { } activity)
            StartRoutine(Dream(BubbleOf(activity.Model)!, activity));
    }

    private ThoughtAnimation? BubbleOf(ModelType model) => bubbles.Find(bubble => bubble.GetModelType == model);

    private IEnumerable<ActivityData> OpenActivities() =>
        from model in DataStorage.ModelList?.Models ?? []
        from theme in model.ThemeList.Themes
        from activity in theme.ActivityDatas
        where BubbleOf(activity.Model) is not null && !Prefs.GetActivityCompleted(activity)
        select activity;

    private IEnumerator Dream(ThoughtAnimation bubble, ActivityData activity)
    {
        yield return LoadPicture(bubble, activity);
        yield return Pause.Seconds(MillisecondsDelay / 1000.0);
        yield return bubble.Display();
        yield return Pause.Seconds(DisplayTimeOut / 1000.0);
        yield return bubble.Hide();
    }
}
