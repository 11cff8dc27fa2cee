using Engine.Input;
using Halix;
using Pivra.Services.Sync;

namespace Tool.Screens;

/// <summary>The child's own projects, in the whole app.</summary>
internal static class ProjectScreens
{
    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("projects-creative", stage => Creative(stage)),
        new("projects-creative-preview", stage => Creative(stage, "Templates/Walker")),
        new("projects-edit", stage => Creative(stage, "Edit", "Level", "Delete")),
        new("projects-stickers", stage => Creative(stage, "Edit", "ChangeIcon")),
        new("projects-name", stage => Creative(stage, "Card/Name")),
    ];

    private static void Creative(Stage stage, params string[] taps)
    {
        stage.Whole.ToLobby();
        Fill(stage, [.. FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas)]);
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        TapInTurn(stage, taps);
    }

    /// <summary>A project from each, the newest first. The third is a friend's present.</summary>
    private static void Fill(Stage stage, ActivityData[] templates)
    {
        Prefs.SetLastLoggedInAs("me");
        foreach (var (index, template) in templates.Index())
        {
            var project = FreePlayUtility.CreateProjectDuplicate(template.GetProjectFolder(), updateCreationDate: true, destinationFolder: "", copyThumbnail: false);
            project.SetName(ProjectNameUtility.GetDefaultNameList()[7 * index]);
            project.SetPaletteLevel(Programming.PaletteLevel.Level_2);
            project.SetLastModificationDate(project.LastModificationTime.AddDays(-index));
            if (index == 2)
                project.PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, PivraProjectMetaData.OtherUser, newIcon: null, autoUpdateDateTime: false);
            project.GenerateThumbnail();
            stage.Whole.Until(() => project.FileExists("thumbnail.png"));
        }
    }

    private static void TapInTurn(Stage stage, string[] taps)
    {
        foreach (var name in taps)
        {
            stage.World.StepSeconds(1);
            stage.World.Tap(name);
        }
    }
}
