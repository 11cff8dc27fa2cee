/*
 * Finds the shipped sample projects, lists their names as theory data and copies one into the
 * world's persistent folder, so that tests change the copy and leave the shipped files alone.
 */
using Engine.Files;
using Engine.Objects;
using Programming;

namespace Coding.Tests.Persistence;

/// <summary>The sample projects that ship with the app.</summary>
internal static class Samples
{
    private static readonly string Root = Folders.Shipped("samples");

    public static TheoryData<string> Names => [.. Directory.GetDirectories(Root).Select(folder => Path.GetFileName(folder)).Order()];

    /// <summary>A copy to be changed.</summary>
    public static ProjectFolder Copy(World world, string name, SaveStrategy saveStrategy = SaveStrategy.NormalSave)
    {
        var copy = Path.Combine(world.Folders.PersistentData, name);
        foreach (var (path, bytes) in Read(Path.Combine(Root, name)))
            SafeFile.Write(Path.Combine(copy, path), bytes);
        return new ProjectFolder(copy, saveStrategy);
    }

    /// <summary>
    /// Keys are paths relative to the folder, in ordinal order, so two folders in different places
    /// can be compared entry by entry.
    /// </summary>
    public static SortedDictionary<string, byte[]> Read(string folder) => new(
        Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(folder, file), File.ReadAllBytes),
        StringComparer.Ordinal);
}
