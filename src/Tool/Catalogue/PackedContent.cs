using Engine.Bundles;
using Engine.Files;
using Engine.Objects;
using Engine.Resources;
using Halix;
using Pivra;
using Programming;

namespace Tool.Catalogue;

/// <summary>An app of its own with the catalogue loaded and the block library installed, in which any bundle can be opened at once.</summary>
internal sealed class PackedContent : IDisposable
{
    private readonly RunningApp app;

    /// <param name="folders">Those of a scratch app with the shipped content, unless others are given.</param>
    public PackedContent(Folders? folders = null)
    {
        World = World.CreateStepped(new WorldSetup { Resources = AppResources.Load(), Folders = folders });
        app = new RunningApp(_ => LoadCatalogue(), World);
        World.Step(10);
    }

    public World World { get; }

    /// <summary>None when the build has made no bundle of that name.</summary>
    public AssetBundle? Open(string name)
    {
        var request = World.Bundles.LoadFromFile($"{AssetBundleUtility.GetBundleDirectory()}/{AssetBundleUtility.GetBundleNameWithExtension(name)}");
        World.StepUntil(() => request.IsDone);
        return request.Bundle;
    }

    /// <summary>A bundle's texts by their paths.</summary>
    public Dictionary<string, string> TextsOf(string name)
    {
        var bundle = Open(name);
        var texts = new Dictionary<string, string>();
        foreach (var path in bundle?.AssetPaths ?? [])
        {
            if (bundle!.Load<TextResource>(path) is { } asset)
                texts[path] = asset.Text;
        }

        return texts;
    }

    public void Dispose() => app.Dispose();

    private void LoadCatalogue()
    {
        ContentRoot.Start(World);
        DataStorage.Reload();
        World.StepUntil(() => DataStorage.IsReady || DataStorage.Error is not null);

        foreach (var blocks in AssetBundleUtility.Information?.blockBundles ?? [])
        {
            foreach (var (path, text) in TextsOf(blocks.bundleName))
            {
                var fromTopFolder = path[(path.IndexOf($"/{blocks.topFolder}/", StringComparison.Ordinal) + 1)..];
                SafeFile.Write(BlockLibrary.UserBlockLibraryPath.Combine(fromTopFolder).AbsoluteDiskPath, text);
            }
        }
    }
}
