using System.Security.Cryptography;
using System.Text;

namespace Engine.Bundles;

/// <summary>Downloaded bundles: a folder for each address, a file for each version.</summary>
public sealed class BundleCache(string folder)
{
    public bool Has(string url, BundleVersion version) => File.Exists(PathOf(url, version));

    /// <summary>Says which version of an address is wanted from now on. The others make room.</summary>
    public void MarkAsUsed(string url, BundleVersion version)
    {
        var used = PathOf(url, version);
        if (!File.Exists(used))
            return;

        foreach (var other in Directory.GetFiles(Path.GetDirectoryName(used)!).Where(path => path != used))
            File.Delete(other);
    }

    internal string PathOf(string url, BundleVersion version) => Path.Combine(
        folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url))), FormattableString.Invariant($"{version.Number}-{version.Hash:x32}"));
}
