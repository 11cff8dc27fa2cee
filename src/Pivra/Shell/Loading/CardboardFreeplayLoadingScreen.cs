/*
 * Lays out the projects of an activity, centres the last one used and moves the grid in step with
 * the box. DoSetup does this at alpha 0 and shows the screen only when the tiles are where the
 * first play needs them. Forwards the exit sends the tiles off. In reverse setup has already sent
 * them off in grey, the enter plays them back and the exit returns their colour.
 */
using System.Collections;

namespace Halix;

/// <summary>The grid of a model's projects, with the chosen one in its middle. On the way back they are grey until the lobby stands.</summary>
public sealed class CardboardFreeplayLoadingScreen : CardboardLoadingScreen
{
    private const int CellsBeforeProjects = 1;

    private Action<ActivityData>? onClicked;
    /// <summary>
    /// Null when no last project is found. Nothing is centred then, and the exit plays without a
    /// selected folder.
    /// </summary>
    private SorelProjectFolder? _projectFolder;

    /// <summary>Hides the screen while its grid is laid out.</summary>
    [Authored]
    public CanvasGroup CanvasGroup { get; set; } = null!;

    [Authored]
    public ProjectsView ProjectsView { get; set; } = null!;

    [Authored]
    public FreeplayLoadingAnimationSettings AnimationSettings { get; set; } = null!;

    [Authored]
    public FreeplayLoadingAnimationSettings ReverseAnimationSettings { get; set; } = null!;

    /// <summary>Brings the colour back, forwards.</summary>
    [Authored]
    public UIMaterialPropertyModifier MaterialPropertyModifier { get; set; } = null!;

    public override IEnumerator DoSetup(LoadingSceneInfo info, bool reverse)
    {
        CanvasGroup.Alpha = 0;
        ComposeBackground(info, reverse);
        ProjectsView.PreSetup(CellsBeforeProjects, ref onClicked);
        // An unknown activity gives an empty list, so the screen is still set up, only without
        // projects.
        var projects = DataStorage.GetActivity(info.ActivityId) is { } activity ? ZIBHub.Instance.GetProjectsForActivity(activity) : [];
        projects.Sort(new ZIBProjectDateTimeComparer());
        yield return ProjectsView.DoSetup(projects);

        _projectFolder = CodeCanvasScene.FindLastProject();
        if (_projectFolder is not null)
        {
            ProjectsView.CenterOnProject(_projectFolder, immediate: true);
            if (!reverse)
                ProjectsView.PlayProjectSizeModifier(_projectFolder, immediate: true);
        }

        // The tiles are sent off after this wait and the alpha returns after that, so on the way
        // back the grid is never seen at rest in full colour first.
        yield return Pause.EndOfFrame;
        if (reverse)
            SendTilesOffInGrey();
        CanvasGroup.Alpha = 1;
        yield return base.DoSetup(info, reverse);
    }

    public override IEnumerator DoPlayLoadEnter(bool reverse, bool immediate)
    {
        if (reverse)
            ProjectsView.PlayTransitionAnimation(ReverseAnimationSettings, reverse: true, immediately: false, selectedFolder: null);
        return base.DoPlayLoadEnter(reverse, immediate);
    }

    public override IEnumerator DoPlayLoadExit(bool reverse, bool immediate)
    {
        // Started before the base's exit, which returns only when its modifiers are done, so that
        // tiles and box move together.
        if (!reverse)
            ProjectsView.PlayTransitionAnimation(AnimationSettings, reverse: false, immediately: false, _projectFolder);
        yield return base.DoPlayLoadExit(reverse, immediate);

        // Runs the material's value from 0 to 1, and only after the base's part has ended.
        if (reverse)
            MaterialPropertyModifier.Go(reverse: false, isImmediate: false);
        // The base waits for its own lists of modifiers, and neither the grid nor the colour is in
        // them. Without this loop the exit could end while they still move.
        while (reverse ? MaterialPropertyModifier.IsAnimating : ProjectsView.GridLayout.IsReordering)
            yield return Pause.NextFrame;
    }

    /// <summary>
    /// Needs the tiles to exist, so it comes after the view's setup.
    /// </summary>
    private void SendTilesOffInGrey()
    {
        // A forward reset writes the start value, here 0 of a range from 0 to 1, so the material
        // is grey before the tiles get it.
        MaterialPropertyModifier.Reset(isReverse: false);
        ProjectsView.PlayTransitionAnimation(AnimationSettings, reverse: false, immediately: true, selectedFolder: null);
        foreach (var tile in Object.GetComponentsInChildren<UIProjectActivityButton>())
            tile.SetGreyscaleMaterials(MaterialPropertyModifier.Material);
    }
}
