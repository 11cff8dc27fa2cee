/*
 * Fills the app with projects and shows them in the free play menu, in the creative canvas panel
 * and opened in the editor. FreePlay and Creative share one path: go to the lobby, let Fill copy
 * templates into projects, show the menu, then tap the given names in turn. Projects have to exist
 * before their menu is shown, and a wait on a condition stands wherever the app needs time of its
 * own to finish.
 */
using Engine.Input;
using Halix;
using Pivra.Services.Sync;

namespace Tool.Screens;

/// <summary>The child's own projects, in the whole app.</summary>
internal static class ProjectScreens
{
    /// <summary>
    /// The list is built once, but its entries just hold functions, so no project is made until a
    /// screen is shown.
    /// </summary>
    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("projects-free-play", stage => FreePlay(stage, projects: 4)),
        new("projects-free-play-edit", stage => FreePlay(stage, projects: 4, "Edit", "ChangeIcon")),
        new("projects-open", OpenOne),
        new("projects-creative", stage => Creative(stage)),
        new("projects-creative-empty", stage =>
        {
            // Fill is left out here, so the panel comes up without the projects that Creative
            // would add.
            ToLobby(stage);
            UIManager.Instance.Show<UICreativeCanvasPanel>();
        }),
        new("projects-creative-preview", stage => Creative(stage, "Templates/Walker")),
        new("projects-creative-templates", stage =>
        {
            Creative(stage);
            var panel = UIManager.Instance.Get<UICreativeCanvasPanel>()!;
            stage.Whole.Until(() => panel.IsVisible);
            var templates = FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas);
            // Each template is handed over twice, so three of them would give six entries.
            panel.TemplateContentController.Show([.. templates, .. templates]);
            stage.Whole.World.StepSeconds(1);
        }),
        new("projects-edit", stage => Creative(stage, "Edit", "Level", "Keys/Delete")),
        new("projects-stickers", stage => Creative(stage, "Edit", "ChangeIcon")),
        new("projects-name", stage => Creative(stage, "Card/Name")),
    ];

    private static void FreePlay(Stage stage, int projects, params string[] taps)
    {
        ToLobby(stage);
        var theme = DataStorage.ModelList!.GetThemes(ModelType.Cat)!.FreePlayTheme!;
        // Repeats the theme's first activity, so the four projects come from one template and
        // differ by what Fill sets.
        Fill(stage, [.. Enumerable.Repeat(theme.ActivityDatas[0], projects)]);
        var menu = UIManager.Instance.Get<UICardboardPanel>()!;
        menu.Show(ModelType.Cat, immediate: true, UICardboardBackground.ECardboardSetupMode.Full);
        // The theme is clicked once the menu is visible, not straight after Show.
        stage.Whole.Until(() => menu.IsVisible);
        menu.ThemeClicked(theme, immediately: true);
        TapInTurn(stage, taps);
    }

    private static void OpenOne(Stage stage)
    {
        Creative(stage, "Templates/Empty");
        stage.Whole.Until(() => stage.Whole.IsAt(EScene.CodeCanvas));
    }

    private static void ToLobby(Stage stage)
    {
        var whole = stage.Whole;
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        whole.ToLobby();
    }

    private static void Creative(Stage stage, params string[] taps)
    {
        ToLobby(stage);
        Fill(stage, [.. FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas)]);
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        TapInTurn(stage, taps);
    }

    /// <summary>A project from each, the newest first. The third is a friend's present.</summary>
    private static void Fill(Stage stage, ActivityData[] templates)
    {
        // The name of a logged-in user lets the project at index 2, marked with OtherUser below,
        // count as somebody else's.
        Prefs.SetLastLoggedInAs("me");
        foreach (var (index, template) in templates.Index())
        {
            var project = FreePlayUtility.CreateProjectDuplicate(template.GetProjectFolder(), updateCreationDate: true, destinationFolder: "", copyThumbnail: false);
            // Steps of seven spread the names over the list: indices 0, 7, 14 and 21 for four
            // projects. The list must hold more than 7 * (count - 1) names, or the lookup throws.
            project.SetName(ProjectNameUtility.GetDefaultNameList()[7 * index]);
            project.SetPaletteLevel(Programming.PaletteLevel.Level_2);
            // Goes back one day per index, which puts the projects in order from newest to oldest.
            project.SetLastModificationDate(project.LastModificationTime.AddDays(-index));
            if (index == 2)
                project.PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, PivraProjectMetaData.OtherUser, newIcon: null, autoUpdateDateTime: false);
            project.GenerateThumbnail();
            // The thumbnail may be written some time after the call, so the loop waits for its
            // file before it makes the next project.
            stage.Whole.Until(() => project.FileExists("thumbnail.png"));
        }
    }

    private static void TapInTurn(Stage stage, string[] taps)
    {
        // Time passes before each tap and not after it, so the screen is left as the last tap made
        // it. Without taps, no time passes here.
        foreach (var name in taps)
        {
            stage.World.StepSeconds(1);
            stage.World.Tap(name);
        }
    }
}
