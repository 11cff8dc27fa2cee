using System.Security.Cryptography;
using Utilities;

namespace Halix;

/// <summary>
/// Knows whether the programs that projects are made from still lie there as they were installed. Nobody works on them,
/// and every project gets its palette from one, so a damaged one would lock many.
/// </summary>
internal static class InstalledTemplates
{
    public static bool IsIntact(ActivityData template) => Prefs.GetInstalledFingerprint(template) is { Length: > 0 } known && known == FingerprintOf(template);

    public static void NoteIntact(ActivityData template) => Prefs.SetInstalledFingerprint(template, FingerprintOf(template));

    /// <summary>The next start installs it anew.</summary>
    public static void Distrust(ActivityData template) => Prefs.SetInstalledFingerprint(template, "");

    /// <summary>Empty when it can't be read.</summary>
    private static string FingerprintOf(ActivityData template)
    {
        try
        {
            using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
            foreach (var path in Directory.GetFiles(PathUtility.DefaultActivityZIBFolderPath(template), "*.json").Order(StringComparer.Ordinal))
                hash.AppendData(File.ReadAllBytes(path));
            return Convert.ToHexString(hash.GetHashAndReset(), 0, 8);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
