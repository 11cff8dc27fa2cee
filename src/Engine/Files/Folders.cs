using Engine.Platform;

namespace Engine.Files;

/// <summary>Where a run keeps its files. Paths have no "/" at their end, addresses have one.</summary>
public sealed class Folders
{
    public Folders(string persistentData, string temporaryCache, string streamingAssets)
    {
        PersistentData = Made(persistentData);
        TemporaryCache = Made(temporaryCache);
        StreamingAssets = Full(streamingAssets);
    }

    /// <summary>What the user made and chose. It stays until the user deletes it.</summary>
    public string PersistentData { get; }

    /// <summary>What can be made or fetched again.</summary>
    public string TemporaryCache { get; }

    /// <summary>Files that ship with the program, to be read only.</summary>
    public string StreamingAssets { get; }

    public string StreamingAssetsUrl => FileUrl.OfFolder(StreamingAssets);

    /// <summary>In which each of the user's programs keeps a folder of its own. File managers hide it. Empty when there is none.</summary>
    public static string OfPrograms => Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>The folders of the user who runs the program.</summary>
    /// <exception cref="CannotStartException">They can't be made, or not be written to.</exception>
    public static Folders OfUser(string program)
    {
        var advice = OperatingSystem.IsLinux() ? "Set XDG_DATA_HOME to a folder that you may write to." : "See to it that you may write there.";
        if (OfPrograms == "")
            throw new CannotStartException($"{program} finds no folder for its data. {advice}");

        return Writable(Path.Combine(OfPrograms, program), program, advice);
    }

    /// <summary>The same under a folder that the user has named.</summary>
    /// <exception cref="CannotStartException">Nothing can be written there.</exception>
    public static Folders Writable(string folder, string program, string advice = "Name a folder that you may write to.")
    {
        try
        {
            var folders = Under(folder);
            File.Create(Path.Combine(folders.PersistentData, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            return folders;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new CannotStartException($"{program} can't keep its data in \"{folder}\". {advice}", error);
        }
    }

    /// <summary>All that is written goes under one folder, such as a test's own.</summary>
    public static Folders Under(string folder) =>
        new(Path.Combine(folder, "data"), Path.Combine(folder, "cache"), Shipped("streaming"));

    /// <summary>A folder of the content that was copied beside the program.</summary>
    public static string Shipped(string name) => Path.Combine(AppContext.BaseDirectory, "content", name);

    /// <summary>Keeps every other run out of these folders until it is disposed, or this run ends in whatever way.</summary>
    /// <exception cref="CannotStartException">Another run has claimed them.</exception>
    public IDisposable Claim(string program)
    {
        try
        {
            return new FileStream(Path.Combine(PersistentData, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error)
        {
            throw new CannotStartException($"{program} is already running with the data in \"{PersistentData}\". Close it, or give this one another folder with --data.", error);
        }
    }

    private static string Made(string folder) => Directory.CreateDirectory(Full(folder)).FullName;

    private static string Full(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
}
