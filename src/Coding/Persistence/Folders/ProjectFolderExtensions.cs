namespace Programming.Persistence;

public static class ProjectFolderExtensions
{
    /// <summary>Lays a copy beside a file that is about to be replaced, for whoever wants to rescue it. One that is missing is no fault.</summary>
    public static void KeepAsUnreadable(this IProjectFolder folder, string name)
    {
        if (folder.FileExists(name))
            folder.SaveBinaryData(name + PersistenceUtil.UnreadableFileEnding, folder.LoadBinaryData(name, isRequired: true) ?? []);
    }
}
