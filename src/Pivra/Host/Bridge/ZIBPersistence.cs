using Kivo.Logger;
using Programming;

namespace Halix;

/// <summary>Where the app keeps projects: each in a folder below that of its activity.</summary>
public sealed class ZIBPersistence : IPersistence
{
    private static readonly ILog Logger = LogManager.GetLogger<ZIBPersistence>();

    public List<SorelProjectFolder> GetActivityProjectFolders(string activityFolderPath) => ProjectFoldersIn(activityFolderPath, isReadOnly: true);

    /// <summary>One project whose metadata is missing or can't be read, or that has no id, is left out, and hides no other.</summary>
    public List<SorelProjectFolder> ProjectFoldersIn(string path, bool isReadOnly)
    {
        var folders = new List<SorelProjectFolder>();
        foreach (var folderPath in Directory.Exists(path) ? Directory.GetDirectories(path) : [])
        {
            try
            {
                var folder = new SorelProjectFolder(folderPath, isReadOnly);
                if (folder.MetaData is null)
                    Logger.Warn($"The folder {folderPath} is left out: it has no metadata.");
                else if (!folder.IsDefaultActivity && !folder.HasProjectID)
                    Logger.Warn($"The folder {folderPath} is left out: its name is no project's id.");
                else
                    folders.Add(folder);
            }
            catch (Exception error)
            {
                Logger.Warn($"The project in {folderPath} is left out: {error.Message}");
            }
        }

        return folders;
    }

    public IProjectFolder CreateNewProjectFolder(IProjectFolder? oldFolder) =>
        throw new NotSupportedException("The app's projects are saved where they lie. A new one is a copy of a template's folder.");
}
