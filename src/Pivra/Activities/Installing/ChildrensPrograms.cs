using Kivo.Logger;
using Programming.Persistence;
using Utilities;

namespace Halix;

/// <summary>
/// The program of an activity may be a child's own work, and not only that of the one who is logged in. New content leaves it
/// as it is, and brings only what belongs to the activity: its palette and the programs of its hints. A lesson that is
/// still to be done begins with the new program all the same, since each opening installs that.
/// </summary>
internal static class ChildrensPrograms
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(ChildrensPrograms));

    /// <param name="assets">All that comes with the activity.</param>
    public static IEnumerable<object> WithoutChildsWork(ActivityData activity, IEnumerable<object> assets) =>
        IsChildsWork(activity) ? assets.OfType<TextResource>().Where(text => !IsRecord(text.Name + ".json")) : assets;

    /// <summary>
    /// Whether opening it installs it: until its tutorial is over, and where there is nothing to go on from. It may have been
    /// finished on another device, or before another child came.
    /// </summary>
    public static bool BeginsAnew(ActivityData activity) =>
        activity.HasTutorial() && !(Prefs.GetTutorialComplete(activity) && HasFile(activity, PersistenceUtil.ProgramJsonFileName));

    /// <summary>Whether the child who is here may have changed the lesson's program. Whoever leaves one leaves a picture of it, but not after a crash.</summary>
    public static bool IsBegun(ActivityData lesson) => HasFile(lesson, PersistenceUtil.DefaultThumbnailName)
        || (Prefs.GetTutorialComplete(lesson) && HasFile(lesson, PersistenceUtil.ProgramJsonFileName));

    /// <summary>Moves what belongs to the activity into another folder with its program. That replaces what it has there.</summary>
    public static void MoveContent(string folder, string otherFolder)
    {
        foreach (var path in Directory.GetFiles(folder, "*.json").Where(path => !IsRecord(Path.GetFileName(path))))
            File.Move(path, Path.Combine(otherFolder, Path.GetFileName(path)), overwrite: true);
    }

    private static bool HasFile(ActivityData activity, string name) => File.Exists(Path.Combine(PathUtility.DefaultActivityZIBFolderPath(activity), name));

    private static bool IsRecord(string fileName) => fileName is PersistenceUtil.ProgramJsonFileName or PersistenceUtil.MetadataJsonFileName
        or PersistenceUtil.PlayCanvasJsonFileName or PersistenceUtil.CommentsJsonFileName or PersistenceUtil.UnfinishedSaveFileName;

    private static bool IsChildsWork(ActivityData activity)
    {
        if (FreePlayUtility.Templates.Contains(activity))
            return false;

        var path = PathUtility.DefaultActivityZIBFolderPath(activity);
        return Directory.Exists(path) && (!SorelProjectFolder.CanBeRead(path) || Loads(activity));
    }

    /// <summary>Whether its blocks still exist turns out when it is opened.</summary>
    private static bool Loads(ActivityData activity)
    {
        try
        {
            return activity.GetProjectFolder() is { MetaData: not null } project
                && Programming.Persistence.PersistenceManager.Instance.LoadUnvalidatedProject(project, allowProjectUpgrade: true) is not null;
        }
        catch (Exception error)
        {
            Logger.Warn($"The program of {activity} is installed anew, since it can't be loaded: {error.Message}");
            return false;
        }
    }
}
