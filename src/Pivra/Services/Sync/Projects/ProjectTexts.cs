using System.Security.Cryptography;
using System.Text;
using Kivo.Sync;

namespace Pivra.Services.Sync;

/// <summary>Reads all of a project that travels and that a child can change. The sync record's date and author are no part of that.</summary>
internal static class ProjectTexts
{
    /// <returns>By their names in the folder.</returns>
    public static SortedDictionary<string, string> Read(string folderPath)
    {
        var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var path in Directory.EnumerateFiles(folderPath, "*", SearchOption.AllDirectories).Where(ProjectArchive.IsJsonFile))
            texts[Path.GetRelativePath(folderPath, path).Replace('\\', '/')] = File.ReadAllText(path);

        texts.Remove(SynchronisationUtil.PivraProjectMetaDataFileName);
        return texts;
    }

    public static string FingerprintOf(SortedDictionary<string, string> texts, string? icon) => HashOf(texts.Select(file => file.Key + '\0' + file.Value), icon);

    public static string HashOf(IEnumerable<string> files, string? icon) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', files.Append(icon)))));
}
