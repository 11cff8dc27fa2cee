using Halix;
using Kivo.Sync;
using Utilities;

namespace Pivra.Services.Sync;

/// <summary>A project from the cloud, unpacked aside and found sound.</summary>
/// <param name="ActivityFolder">Where it belongs.</param>
internal sealed record IncomingProject(SorelProjectFolder Folder, string ActivityFolder)
{
    /// <param name="id">Its id while it lies aside; the archive has no say in that.</param>
    /// <exception cref="Exception">It is no project that this app could open and list.</exception>
    public static IncomingProject Unpack(string archivePath, int id)
    {
        var path = Path.Combine(SynchronisationUtil.TempProjectsFolderPath, "Unpacked", SynchronisationUtil.TextOf(id));
        ProjectArchive.Unpack(archivePath, path);
        if (!File.Exists(Path.Combine(path, SynchronisationUtil.PivraProjectMetaDataFileName)))
            throw new InvalidDataException("It has no sync record.");

        var folder = new SorelProjectFolder(path, isReadOnly: false);
        if (folder is not { MetaData: not null, PivraProjectMetaData.templateActivityId: var activityId })
            throw new InvalidDataException("It has no metadata, or no sound sync record.");
        if (DataStorage.GetActivity(activityId) is not { } activity || !HoldsProjects(activity))
            throw new InvalidDataException($"It belongs to the activity {activityId}, for which this app keeps no projects.");
        if (FreePlayUtility.ValidateUserProject(folder, deleteIfInvalid: false) is { } error)
            throw new InvalidDataException(error);

        return new IncomingProject(new SorelProjectFolder(path, isReadOnly: false), PathUtility.ActivityFolderPath(activity));
    }

    private static bool HoldsProjects(ActivityData activity) =>
        activity.Model is not (ModelType.GettingStarted or ModelType.Generic) && FreePlayUtility.GetUserActivities(activity.Model).Any(other => other.Id == activity.Id);
}
