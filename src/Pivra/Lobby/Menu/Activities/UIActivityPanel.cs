/*
 * Fills a pooled row of tiles with the activities of one theme, and runs their animations and
 * clicks. Show clears the old row through Unload, keeps the theme and starts the base class's
 * show, for which DoShow loads the pictures and sets up the tiles one after another. DoPostShow
 * waits for the tiles to come to rest, plays the unlocks, and may press the back button or hint at
 * an activity. A click on a tile runs DoSelect, which raises onElementClicked only after the
 * tweens.
 */
using System.Collections;
using Kivo.Logger;

namespace Halix;

/// <summary>The activities of one theme, as a row of tiles. The loading screen of an activity shows one too.</summary>
public sealed class UIActivityPanel : UISubPanel
{
    private static readonly ILog Logger = LogManager.GetLogger<UIActivityPanel>();

    private readonly Pool<ActivityButton> _activityButtonsPool = new();
    private readonly List<BundlePicture> pictures = [];
    /// <summary>
    /// Show sets it before DoShow and DoPostShow read it. Unload leaves it as it is.
    /// </summary>
    private ActivityTheme? _theme;

    /// <summary>Its object carries an <see cref="ActivityButton"/>.</summary>
    [Authored]
    public Template? ActivityButtonTemplate { get; set; }

    [Authored]
    public RectTransform Content { get; set; } = null!;

    [Authored]
    public int PoolSize { get; set; } = 3;

    [Authored]
    public Material GreyscaleMaterial { get; set; } = null!;

    /// <summary>Active only while it shows a theme.</summary>
    [Authored]
    public EngineObject ActivitiesRootObject { get; set; } = null!;

    [Authored]
    public LayoutGroup LayoutGroup { get; set; } = null!;

    /// <summary>None for a row that is as wide as its page.</summary>
    [Authored]
    public SizeFitter? ContentSizeFitter { get; set; }

    public IReadOnlyList<ActivityButton> Tiles => _activityButtonsPool.GetAllActive();

    private static UICardboardPanel? Menu => UIManager.Instance?.Get<UICardboardPanel>();

    /// <summary>The tiles are there when it <see cref="UISubPanel.IsReady"/> again.</summary>
    public void Show(ActivityTheme theme, bool immediate)
    {
        Unload();
        _theme = theme;
        ActivitiesRootObject.SetActive(true);
        Show(immediate);
    }

    /// <summary>
    /// Only plays the tween on the tile with the same id. Unlike DoSelect it holds no input and
    /// raises no onElementClicked.
    /// </summary>
    public void ClickActivity(ActivityData data, bool immediate)
    {
        foreach (var tile in Tiles.Where(tile => tile.Data?.Id == data.Id))
            tile.PlaySelectedTween(immediate);
    }

    /// <summary>After a slide without time the row takes its tiles back, unless its layout is off.</summary>
    public IEnumerator DoCardboardSlide(ActivityData selectedData, bool reverse, bool immediately)
    {
        for (var position = 0; position < Tiles.Count; position++)
        {
            Tiles[position].PlaySlideOutAnimation(Tiles[position].Data?.Id == selectedData.Id, position, reverse, immediately);
            if (immediately && LayoutGroup.Enabled)
                Tiles[position].TransitionModifier.Reset(isReverse: false);
        }

        // The slides are only started here. The routine gives up one frame and doesn't wait for
        // them to end.
        yield return null;
    }

    public void EnableLayout(bool value)
    {
        LayoutGroup.Enabled = value;
        ContentSizeFitter?.Enabled = value;
    }

    public void OnActivityClicked(ActivityButton tile) => StartRoutine(DoSelect(tile));

    /// <summary>
    /// Makes tiles for the pool. The click handler is added here and not in DoShow, so a tile that
    /// is used again doesn't report one click twice.
    /// </summary>
    public ActivityButton CreateActivityButton()
    {
        var tile = World.Instantiate(ActivityButtonTemplate!, Content).GetComponent<ActivityButton>()!.Inactive();
        tile.onActivityClicked += OnActivityClicked;
        return tile;
    }

    public override IEnumerator DoPostShow()
    {
        // The hold lasts until the routine ends, by either way out. Without a UIManager it is
        // null, which using accepts.
        using var hold = UIManager.Instance?.HoldInput(this);
        while (IsAnyTileAnimating())
            yield return null;
        foreach (var tile in Tiles)
            yield return DoPlayUnlocks(tile);

        var theme = _theme!;
        // Once this flag is set, later shows neither go back by themselves nor give a hint. It is
        // set before the back button is pressed, so that the return isn't repeated.
        if (!Prefs.GetHasReturnedToThemes(theme))
        {
            if (theme.HasPlayedAllActivityUnlocks())
            {
                Prefs.SetHasReturnedToThemes(theme, true);
                Menu?.BackButton?.OnClicked();
                yield break;
            }

            // The hint goes to the last match: if the first two of three activities are unlocked
            // and only the first has played its blocks, it is the second. Without a match next is
            // null, and no tile with data gets a hint.
            var next = Array.FindLast(theme.ActivityDatas, data => data.IsUnlocked() && !Prefs.GetHasPlayedActivityBlockUnlock(data));
            foreach (var tile in Tiles.Where(tile => tile.Data == next))
                tile.PlayNextAvailableHint();
        }
    }

    public override void Unload()
    {
        // A DoShow that is still loading must stop first, or it would add tiles of the old theme
        // to the emptied row.
        StopAllRoutines();
        (IsReady, IsAnimating) = (true, false);
        foreach (var tile in Tiles)
        {
            tile.Unload();
            tile.Object.SetActive(false);
        }

        // The tiles are hidden by now, which matters because this may destroy the sprites they
        // show.
        ReleasePictures(destroying: true);
        _activityButtonsPool.ReturnAllObjects();
        ActivitiesRootObject.SetActive(false);
    }

    protected override void OnSetup()
    {
        if (ActivityButtonTemplate is null)
            return;

        _activityButtonsPool.PopulatePool(PoolSize, CreateActivityButton);
        Unload();
    }

    protected override IEnumerator DoShow(bool immediate)
    {
        EnableLayout(true);
        var activities = _theme!.ActivityDatas;
        Logger.Debug($"[UIActivityPanel] Loading activity data for theme = {_theme.Id} with {activities.Length} activities.");
        for (var i = 0; i < activities.Length; i++)
        {
            // An activity without a picture gets no tile, yet still counts in i: if the second of
            // three has none, the tiles get 0 and 2.
            if (activities[i].ImageId?.ImageId is not { Length: > 0 } name)
                continue;

            var picture = new BundlePicture();
            // Listed before it loads, so that Unload also releases a picture whose loading was cut
            // short.
            pictures.Add(picture);
            yield return picture.Load(activities[i].UIAssetBundleTag, name);
            _activityButtonsPool.Get()!.Setup(activities[i], i, picture.Sprite, GreyscaleMaterial);
        }

        IsReady = true;
        Logger.Debug($"[UIActivityPanel] Found {Tiles.Count} active activity buttons");
        foreach (var tile in Tiles)
            tile.PlaySwingInAnimation(immediate);
        // An empty row has no first tile to take the duration from.
        if (Tiles.Count == 0)
            yield break;

        IsAnimating = true;
        yield return Pause.Seconds(Tiles[0].SwingModifierDuration);
    }

    /// <summary>The next screen may show the same pictures.</summary>
    protected override void OnDestroyed() => ReleasePictures(destroying: false);

    /// <summary>
    /// An unlocked activity that is completed can play its blocks and then its unlock, one that
    /// isn't completed only the unlock. The flags are read here but not set.
    /// </summary>
    private static IEnumerator DoPlayUnlocks(ActivityButton tile)
    {
        var data = tile.Data!;
        if (!data.IsUnlocked())
            yield break;

        if (Prefs.GetActivityCompleted(data) && !Prefs.GetHasPlayedActivityBlockUnlock(data))
            yield return tile.DoPlayBlockUnlock();
        if (!Prefs.GetHasPlayedUnlockAnimation(data))
            yield return tile.DoPlayUnlock();
    }

    private IEnumerator DoSelect(ActivityButton selected)
    {
        using var hold = UIManager.Instance?.HoldInput(this);
        // The layout would pull the tiles back into the row while the tweens move them.
        EnableLayout(false);
        Menu?.SetBackButtonVisibility(visible: false, immediately: false);
        selected.PlaySelectedTween(immediate: false);
        foreach (var tile in Tiles.Where(tile => tile != selected))
            tile.PlayNotSelectedTween();

        while (IsAnyTileAnimating())
            yield return null;
        yield return null;
        onElementClicked?.Invoke(selected.Data!);
    }

    private bool IsAnyTileAnimating()
    {
        for (var i = 0; i < Tiles.Count; i++)
        {
            if (Tiles[i].IsAnimating)
                return true;
        }

        return false;
    }

    /// <summary>
    /// A bundle with a ReferenceCount of 2 isn't unloaded by force, even when destroying, as
    /// BundlePicture asks for a count of 1.
    /// </summary>
    private void ReleasePictures(bool destroying)
    {
        pictures.ForEach(picture => picture.Release(destroying));
        pictures.Clear();
    }
}
