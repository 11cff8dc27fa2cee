using System.Globalization;
using Newtonsoft.Json;
using Programming;

namespace Pivra.Services.Sync;

/// <summary>
/// Finds those that are as they last were in the cloud. That takes reading all files, and of many projects longer than a frame:
/// so it happens beside the frames, touches nothing of the world, and leaves to the run what it can't read.
/// </summary>
internal static class UnchangedProjects
{
    /// <param name="activityFolders">In which projects lie.</param>
    /// <param name="markName">See <see cref="CloudMark.FileName"/>.</param>
    /// <returns>Their marks, by their ids.</returns>
    public static Dictionary<int, CloudMark> Find(IEnumerable<string> activityFolders, string markName)
    {
        var marks = new Dictionary<int, CloudMark>();
        foreach (var path in activityFolders.Where(Directory.Exists).SelectMany(Directory.GetDirectories))
        {
            if (int.TryParse(Path.GetFileName(path), CultureInfo.InvariantCulture, out var id) && MarkOfUnchanged(path, markName) is { } mark && mark.Id == id)
                marks[id] = mark;
        }

        return marks;
    }

    private static CloudMark? MarkOfUnchanged(string path, string markName)
    {
        try
        {
            return Read<CloudMark>(Path.Combine(path, markName)) is { } mark
                && Read<PivraProjectMetaData>(Path.Combine(path, SynchronisationUtil.PivraProjectMetaDataFileName)) is { icon: var icon }
                && mark.Agreed == ProjectTexts.FingerprintOf(ProjectTexts.Read(path), icon) ? mark : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    private static T? Read<T>(string path)
        where T : class => File.Exists(path) ? JsonParser.Parser.DeserializeJson<T>(File.ReadAllText(path)) : null;
}
