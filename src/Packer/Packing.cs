namespace Packer;

public static class Packing
{
    /// <summary>Makes the output folder hold what the sources give and nothing else. A file that is right already isn't touched.</summary>
    /// <exception cref="ContentException">A source makes no sense; the output stays as it was.</exception>
    public static void Run(string content, string output, string languageRemoteUrl = "", int languageVersion = 1)
    {
        OutputFile[] files =
        [
            .. ContentBundles.Pack(BundleSources.Read(Path.Combine(content, "bundles"))),
            .. LanguageBundles.Pack(Path.Combine(content, "languages"), languageRemoteUrl, languageVersion),
        ];

        var folder = Directory.CreateDirectory(output).FullName;
        var stale = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToHashSet();
        foreach (var file in files)
        {
            var path = Path.GetFullPath(file.Path, folder);
            if (stale.Remove(path) && File.ReadAllBytes(path).SequenceEqual(file.Bytes))
                continue;

            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, file.Bytes);
        }

        foreach (var path in stale)
            File.Delete(path);
    }
}
