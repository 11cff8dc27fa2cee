using Engine.Input;
using Halix;

namespace Pivra.Tests.Content;

/// <summary>Base of tests of the child's projects, which begin in the lobby.</summary>
public abstract class ProjectLibraryTest : WholeAppTest
{
    protected const int Empty = FreePlayUtility.CreativeCanvasEmptyTemplateID;
    protected const int Walker = 512;
    protected const int CatFreePlay = 291;

    protected ProjectLibraryTest()
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        Whole.ToLobby();
    }

    /// <summary>Those that are shown, in the order of their cells.</summary>
    protected List<UIProjectActivityButton> Tiles => [.. World.FindComponents<UIProjectActivityButton>().OrderBy(tile => tile.Index)];

    protected IEnumerable<string> Names => Tiles.Select(tile => tile.NameTag.Label.Text);

    protected static SorelProjectFolder Make(int activityId, string name, int daysAgo = 0)
    {
        var project = FreePlayUtility.CreateProjectDuplicate(DataStorage.GetActivity(activityId)!.GetProjectFolder(), updateCreationDate: true, destinationFolder: "", copyThumbnail: true);
        project.SetName(name);
        project.SetLastModificationDate(project.LastModificationTime.AddDays(-daysAgo));
        return project;
    }

    protected static SorelProjectFolder Reread(SorelProjectFolder project) => new(project.FolderPath, isReadOnly: true);

    protected void ShowCreativeCanvas()
    {
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        Settle();
    }

    protected void ShowFreePlay()
    {
        var menu = UIManager.Instance.Get<UICardboardPanel>()!;
        menu.Show(ModelType.Cat, immediate: true, UICardboardBackground.ECardboardSetupMode.Full);
        Settle();
        menu.ThemeClicked(DataStorage.ModelList!.GetThemes(ModelType.Cat)!.FreePlayTheme!, immediately: true);
        Settle();
    }

    protected void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            World.Tap(name);
            Settle();
        }
    }

    protected void Edit(int cell)
    {
        World.Tap(Tiles[cell].EditButton);
        Settle();
    }

    /// <returns>The project that has come onto the code canvas.</returns>
    protected SorelProjectFolder AwaitOpening()
    {
        Whole.Until(() => Whole.IsAt(EScene.CodeCanvas));
        return new SorelProjectFolder(ZIBHub.Instance.CurrentProjectPath!, isReadOnly: true);
    }

    protected void Settle()
    {
        World.StepSeconds(0.6);
        Whole.Until(() => UIManager.Instance.InputEnabled);
    }
}
