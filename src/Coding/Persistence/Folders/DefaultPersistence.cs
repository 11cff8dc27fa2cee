/*
 * Maps three kinds of projects to three sibling folders below the app's persistent data. The
 * constructor creates these, so that listing them finds a folder even before any project exists.
 * The kind decides the save strategy: the user's own projects are written in place, while
 * predefined and test projects are saved as copies.
 */
using Pivra;

namespace Programming;

/// <summary>Keeps projects among the app's own data, for a coding component that runs without a host.</summary>
public sealed class DefaultPersistence : IPersistence
{
    public DefaultPersistence()
    {
        Directory.CreateDirectory(UserProjectPath);
        Directory.CreateDirectory(PredefinedProjectPath);
        Directory.CreateDirectory(TestProjectPath);
    }

    public static string UserProjectPath => PathOf("UserDefined");

    public static string PredefinedProjectPath => PathOf("PreDefined");

    public static string TestProjectPath => PathOf("TestPrograms");

    /// <summary>
    /// Gives only a path with a fresh GUID as its name; nothing is created on disk yet. The old
    /// folder isn't used, so copying its content is left to the caller.
    /// </summary>
    public IProjectFolder CreateNewProjectFolder(IProjectFolder? oldFolder) =>
        new ProjectFolder(Path.Combine(UserProjectPath, Guid.NewGuid().ToString()), SaveStrategy.NormalSave);

    public IReadOnlyList<ProjectFolder> GetUserDefinedProjectFolders() => FoldersIn(UserProjectPath, SaveStrategy.NormalSave);

    public IReadOnlyList<ProjectFolder> GetPredefinedProjectFolders() => FoldersIn(PredefinedProjectPath, SaveStrategy.SaveInNewFolder);

    public IReadOnlyList<ProjectFolder> GetTestProjectFolders() => FoldersIn(TestProjectPath, SaveStrategy.SaveInNewFolder);

    private static string PathOf(string kind) => Path.Combine(App.World.Folders.PersistentData, "Projects", kind);

    /// <summary>
    /// Takes direct subfolders only. The file system promises no order, so they are sorted by
    /// character code, which puts "Z" before "a" in any culture.
    /// </summary>
    private static List<ProjectFolder> FoldersIn(string path, SaveStrategy saveStrategy) =>
        [.. Directory.GetDirectories(path).Order(StringComparer.Ordinal).Select(folder => new ProjectFolder(folder, saveStrategy))];
}
