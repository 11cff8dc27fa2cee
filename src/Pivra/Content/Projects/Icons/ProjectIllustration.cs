/*
 * Fills a small photo and a name tag according to the open activity. SetIllustrationAndNameTag
 * picks the tag and then one of two paths: the icon of a project, or the picture of an activity
 * from its asset bundle. Both load in coroutines on a shared runner and end in Show, which sets
 * the sprite, switches the photo on or off and tells whether there is a picture to lay out. The
 * size taken in OnCreated must come from the untouched image, because project icons resize it
 * later.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>Tells on the code canvas what is open: a project by its icon and name, an activity by its picture.</summary>
public sealed class ProjectIllustration : Component
{
    private const float IconScale = 0.75f;

    private Vector2 pictureSize;

    [Authored]
    public Image IllustrationImage { get; set; } = null!;

    /// <summary>The opening through which the picture is seen.</summary>
    [Authored]
    public RectTransform MaskRectTransform { get; set; } = null!;

    [Authored]
    public EngineObject BackButtonIllustrationRoot { get; set; } = null!;

    /// <summary>A project of a model that has none shows no name.</summary>
    [Authored]
    public List<ProjectTag> ProjectTags { get; set; } = [];

    public void SetIllustrationAndNameTag()
    {
        // With no activity open, the tags and the picture stay as they are.
        if (ZIBHub.Instance.CurrentActivityData is not { } activity)
            return;

        var isOwn = activity.Model == ModelType.CreativeCanvas || DataStorage.GetThemeOf(activity) is { IsFreePlay: true };
        ProjectTags.ForEach(tag => tag.Tag.SetActive(isOwn && tag.ModelType == activity.Model));
        // An own project without a current path falls through to the activity's picture.
        if (isOwn && ZIBHub.Instance.CurrentProjectPath is { } path)
            SetProjectIcon(new SorelProjectFolder(path, isReadOnly: true), activity.Model);
        else
            SetActivitIcon(activity);
    }

    public void SetActivitIcon(ActivityData data)
    {
        // Clears the old picture first, so the photo is hidden while the new one loads, and stays
        // hidden for an activity without an image id.
        Show(null);
        if (data.ImageId is { ImageId.Length: > 0 })
            Run(DoSetActivityIcon(data));
    }

    protected override void OnCreated() => pictureSize = IllustrationImage.RectTransform.Size;

    /// <summary>The panel that it lies on may be switched off just now.</summary>
    private static void Run(IEnumerator load) => CoroutineRunner.GetOrCreate().RunCoroutine(load);

    private void SetProjectIcon(SorelProjectFolder project, ModelType model)
    {
        // A model without a tag is skipped, and a folder without metadata gives an empty name.
        ProjectTags.Find(tag => tag.ModelType == model)?.Text.Text = project.MetaData?.Name ?? "";
        Run(FreePlayUtility.GetProjectIcon(project, icon =>
        {
            if (Show(icon))
                IllustrationImage.RectTransform.Pin(new Vector2(0.5f), Vector2.Zero, IllustrationImage.NaturalSize * IconScale);
        }));
    }

    private IEnumerator DoSetActivityIcon(ActivityData data)
    {
        var load = AssetBundleManager.Instance.LoadAssetAsync(data.UIAssetBundleTag, data.ImageId.ImageId, typeof(Sprite));
        yield return load;
        // Comes before the check in Show, so the bundle is released even if the illustration has
        // been destroyed during the load.
        AssetBundleManager.Instance.UnloadAssetBundle(data.UIAssetBundleTag, force: false);
        // Slides the picture behind the mask by a share of what sticks out. A picture of 90.67 ×
        // 68 behind an opening of 68 × 68 leaves 22.67 across, so an offset of 0.5 moves it 11.33
        // to the left; X is negated for that.
        if (Show(load.GetAsset<Sprite>()))
            IllustrationImage.RectTransform.Pin(Vector2.UnitY, (pictureSize - MaskRectTransform.Size) * data.BackButtonMaskOffset * new Vector2(-1, 1), pictureSize);
    }

    private bool Show(Sprite? picture)
    {
        // The coroutine doesn't run on this component and can outlive it.
        if (!this.IsAlive())
            return false;

        IllustrationImage.Sprite = picture;
        BackButtonIllustrationRoot.SetActive(picture is not null);
        return picture is not null;
    }

    public sealed record ProjectTag(ModelType ModelType, EngineObject Tag, Label Text);
}
