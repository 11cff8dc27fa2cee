/*
 * Starts the coding component on the first update, then validates either at once or when the
 * component reports that it is initialized. Validation walks three folder levels, asks ZIBHub
 * about each activity, and puts the collected errors or a success text into the label.
 */
using Kivo.Logger;

namespace Halix;

/// <summary>For a developer's scene: has the coding component check every activity below a folder, and lists what is wrong.</summary>
public sealed class ValidationManager : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<ValidationManager>();

    [Authored]
    public Label Output { get; set; } = null!;

    /// <summary>Holds folders of models, of themes in those, and of activities in those: as the installer lays them out.</summary>
    [Authored]
    public string Path { get; set; } = "Assets/Data/Activities/ActivityData";

    public void ValidateActivities()
    {
        Output.Text = "Validating Activities";
        // A relative path is resolved against the process's current directory, so the full name
        // shows which folder was really searched.
        var root = new DirectoryInfo(Path);
        Logger.Info(root.FullName);
        if (!root.Exists)
        {
            Output.Text = "There is no folder " + root.FullName;
            return;
        }

        // Made a list because it is both counted and walked; otherwise the disk would be read
        // twice.
        var models = FoldersIn(root).ToList();
        Logger.Info("Directories: " + models.Count);
        var errors = new List<string>();
        foreach (var activity in models.SelectMany(FoldersIn).SelectMany(FoldersIn))
        {
            var error = ZIBHub.Instance.ValidateActivity(activity.FullName);
            Logger.Info($"{activity.Name}: {error}");
            // Null means that the activity passed. The two parents give the heading
            // model/theme/activity.
            if (error is not null)
                errors.Add($"{activity.Parent!.Parent!.Name}/{activity.Parent.Name}/{activity.Name}: \n{error}\n");
        }

        Output.Text = errors.Count > 0 ? TestUtility.CollectiveMessagesToString(errors) : "No Errors Found";
    }

    protected override void OnFirstUpdate()
    {
        Output.Text = "Loading Sorel ... Please Wait";
        ZIBHub.Instance.InitZIB();
        if (ZIBHub.Instance.IsZIBInitialized)
            ValidateActivities();
        else
            ZIBHub.Instance.onCodingComponentInitialized += ValidateActivities;
    }

    /// <summary>
    /// Removing a handler that was never added does nothing, so this also suits the path that
    /// validated at once.
    /// </summary>
    protected override void OnDestroyed() => ZIBHub.Instance?.onCodingComponentInitialized -= ValidateActivities;

    /// <summary>
    /// Ordinal sorting at each level keeps the order of the report independent of file system and
    /// culture.
    /// </summary>
    private static IEnumerable<DirectoryInfo> FoldersIn(DirectoryInfo folder) => folder.EnumerateDirectories().OrderBy(inner => inner.Name, StringComparer.Ordinal);
}
