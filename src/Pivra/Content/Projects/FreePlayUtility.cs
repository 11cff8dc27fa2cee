using System.Globalization;
using Pivra;

namespace Halix;

/// <summary>What is known of the user's own projects.</summary>
public static class FreePlayUtility
{
    private const string TemplateIcon = "TemplateIcon";

    /// <summary>The activity in whose folder it lies; none when the catalogue doesn't know that.</summary>
    public static ActivityData? GetTemplateActivity(SorelProjectFolder project) =>
        int.TryParse(project.GetActivityID(), CultureInfo.InvariantCulture, out var id) ? DataStorage.GetActivity(id) : null;

    public static ModelType GetModelTypeFromProjectFolder(SorelProjectFolder project) =>
        GetTemplateActivity(project)?.Model ?? throw new InvalidOperationException($"{project.FolderPath} lies in the folder of no activity.");

    /// <summary>The name under which its icon is loaded from the bundle of icons.</summary>
    public static string GetProjectIconKey(SorelProjectFolder project, bool lookInSyncRecord)
    {
        if (lookInSyncRecord && project.PivraProjectMetaData?.icon is { Length: > 0 } chosen)
            return chosen;

        return Prefs.GetFreeplayActivityIcon(project.FolderPath) is { Length: > 0 } stored ? stored : GetNewProjectIconName(project);
    }

    /// <summary>That of its template, or else any; empty while the icons aren't known.</summary>
    public static string GetNewProjectIconName(SorelProjectFolder project)
    {
        var names = AssetBundleManager.Instance?.FreePlayProjectIconNames ?? [];
        return GetTemplateActivity(project)?.ReferenceName switch
        {
            null => Path.GetFileName(AnyOf(names)),
            "Steering Vehicle" => TemplateIcon + "01.png",
            "Walker" => TemplateIcon + "02.png",
            "Gate" => TemplateIcon + "03.png",
            _ => AnyOf(Array.FindAll(names, name => !name.Contains(TemplateIcon, StringComparison.OrdinalIgnoreCase))),
        };
    }

    private static string AnyOf(string[] names) => names.Length > 0 ? names[App.World.Random.Next(names.Length)] : "";
}
