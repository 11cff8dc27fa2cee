using Pivra;
using Programming;

namespace Halix;

/// <summary>Makes a copy a project of the user's own: with a name that no other has, an author, and the level of its palette.</summary>
internal static class ProjectMaker
{
    /// <summary>A template of this name has its projects named from the list of default names.</summary>
    private const string NoName = "New Project";

    private static string Author => (KivoIntegrationHandler.IsInitialized ? KivoIntegrationHandler.Instance.ProfileService?.UserProfile?.UserID : null) ?? "";

    /// <summary>Free play shows all of its palette; the creative canvas begins with the middle level.</summary>
    public static SorelProjectFolder FromTemplate(ActivityData activity) =>
        Copy(activity.GetProjectFolder(), activity, isNewest: true, icon: null, DataStorage.GetThemeOf(activity) is { IsFreePlay: true } ? PaletteLevel.LevelNotSet : PaletteLevel.Level_2);

    public static SorelProjectFolder Duplicate(SorelProjectFolder source)
    {
        var activity = FreePlayUtility.GetProjectTemplateActivity(source) ?? throw new InvalidOperationException($"{source.FolderPath} lies in the folder of no activity.");
        return Copy(source, activity, isNewest: false, source.PivraProjectMetaData?.icon, source.PaletteLevel);
    }

    private static SorelProjectFolder Copy(SorelProjectFolder source, ActivityData activity, bool isNewest, string? icon, PaletteLevel levelIfNotSet)
    {
        var name = (source.MetaData ?? throw new InvalidDataException($"There is no project in {source.FolderPath}.")).Name;
        var used = FreePlayUtility.GetUsedActivityProjectNames(activity);
        if (name is null or "" or NoName)
            name = ProjectNameUtility.TryGetUnusedProjectName(used);

        return FreePlayUtility.CreateProjectDuplicate(source, isNewest, destinationFolder: "", copyThumbnail: true, project =>
        {
            project.PivraProjectMetaData?.Update(project.GetProjectID(), Author, string.IsNullOrEmpty(icon) ? null : icon, autoUpdateDateTime: false);
            project.SetName(used.Contains(name) ? ProjectNameUtility.FindUniqueName(name, used) : name);
            project.SetPaletteLevel(source.PaletteLevel == PaletteLevel.LevelNotSet ? levelIfNotSet : source.PaletteLevel);
        });
    }
}
