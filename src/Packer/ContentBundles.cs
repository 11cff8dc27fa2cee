using System.Security.Cryptography;
using System.Text;

namespace Packer;

/// <summary>The files from which the app's bundle manager reads.</summary>
internal static class ContentBundles
{
    private const string Platform = "Android";

    public static IEnumerable<OutputFile> Pack(List<Bundle> bundles) =>
    [
        .. bundles.Select(bundle => bundle.Pack(Platform)),
        .. bundles.Select(bundle => bundle.Describe(Platform)),
        PackManifest(bundles),
        OutputFile.Json("AssetBundleInformation.txt", new
        {
            buildID = BuildIdOf(bundles),
            blockBundles = Below("blocks/", bundles),
            soundBundles = Below("audio/", bundles),
        }),
    ];

    private static OutputFile PackManifest(List<Bundle> bundles)
    {
        var dependencies = bundles.ToDictionary(bundle => bundle.Name + Bundle.Extension, bundle => bundle.Needs.Select(need => need + Bundle.Extension));
        return new Bundle(Platform) { Assets = [OutputFile.Json("AssetBundleManifest.json", new { dependencies })] }.Pack(Platform, fileName: Platform);
    }

    private static IEnumerable<object> Below(string folder, List<Bundle> bundles) => bundles
        .Where(bundle => bundle.Name.StartsWith(folder, StringComparison.Ordinal))
        .Select(bundle => new { topFolder = Path.GetFileName(bundle.SourcePath), bundleName = bundle.Name });

    /// <summary>Changes when any asset does, and only then: the app installs its activities anew for every new id.</summary>
    private static string BuildIdOf(List<Bundle> bundles)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var bundle in bundles)
        {
            foreach (var asset in bundle.Assets)
            {
                hash.AppendData(Encoding.UTF8.GetBytes($"{bundle.Name}\n{asset.Path}\n{asset.Bytes.Length}\n"));
                hash.AppendData(asset.Bytes);
            }
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
    }
}
