using System.Text;
using System.Text.RegularExpressions;

namespace Packer;

/// <summary>
/// Finds the bundles among the sources. Each folder at the top is one, with all below it, save the folders whose names end
/// in ".bundle": each of those is a bundle of its own, named by its path.
/// </summary>
internal static partial class BundleSources
{
    private const string OwnBundleEnding = ".bundle";
    private const string NeedsFile = "needs.txt";

    public static List<Bundle> Read(string root)
    {
        var bundles = new List<Bundle>();
        foreach (var folder in Listed(root, Directory.GetDirectories))
            Gather(folder, Path.GetFileName(folder), bundles);

        bundles.RemoveAll(bundle => bundle.Assets.Count == 0);
        if (bundles.GroupBy(bundle => bundle.Name).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw new ContentException(Path.Combine(root, twice.Key), "Two folders make a bundle of this name. Rename one: small and capital letters count as the same.");

        foreach (var bundle in bundles)
        {
            if (bundle.Needs.Find(need => !bundles.Exists(other => other.Name == need)) is { } unknown)
                throw new ContentException(Path.Combine(root, bundle.SourcePath), $"Its {NeedsFile} names \"{unknown}\", which is no bundle.");
        }

        return bundles;
    }

    /// <param name="path">The folder's path below the sources, without the endings that mark bundles.</param>
    /// <param name="bundle">None for a folder that begins a bundle.</param>
    private static void Gather(string folder, string path, List<Bundle> bundles, Bundle? bundle = null)
    {
        if (bundle is null)
            bundles.Add(bundle = new Bundle(path));

        foreach (var file in Listed(folder, Directory.GetFiles))
        {
            if (Path.GetFileName(file) == NeedsFile)
                bundle.Needs.AddRange(File.ReadLines(file).Select(line => line.Trim().ToLowerInvariant()).Where(line => line.Length > 0));
            else
                bundle.Assets.Add(new OutputFile($"Assets/{path}/{Path.GetFileName(file)}", ReadAsset(file, path)));
        }

        foreach (var inner in Listed(folder, Directory.GetDirectories))
        {
            if (inner.EndsWith(OwnBundleEnding, StringComparison.Ordinal))
                Gather(inner, $"{path}/{Path.GetFileNameWithoutExtension(inner)}", bundles);
            else
                Gather(inner, $"{path}/{Path.GetFileName(inner)}", bundles, bundle);
        }
    }

    /// <summary>A record names a bundle beside it as "./name", so that its folder can be copied and moved as it is.</summary>
    private static byte[] ReadAsset(string file, string folderPath) => Path.GetExtension(file) == ".json"
        ? Encoding.UTF8.GetBytes(NeighbourTag().Replace(File.ReadAllText(file), tag => $"{folderPath}/{tag.Groups["name"]}".ToLowerInvariant()))
        : File.ReadAllBytes(file);

    private static IEnumerable<string> Listed(string folder, Func<string, string[]> list) =>
        Directory.Exists(folder) ? list(folder).Where(path => !Path.GetFileName(path).StartsWith('.')).Order(StringComparer.Ordinal) : [];

    [GeneratedRegex("""(?<=BundleTag"\s*:\s*")\./(?<name>[^"]*)""")]
    private static partial Regex NeighbourTag();
}
