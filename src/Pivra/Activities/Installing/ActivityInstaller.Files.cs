/*
 * Writes assets to disk as files, a program's into its code folder and the block bundles' into the
 * library folder. Both ways end in CopyContent, which picks the format by the asset's type.
 * InstallBlockLibrary takes the bundles one after another, while InstallBundle starts a routine
 * for each asset and waits until _installingProcesses is back at zero. Their writes run through
 * Attempt, which notes a failure in hasFailed and lets the rest go on.
 */
using System.Collections;
using Pivra.Audio;
using Utilities;

namespace Halix;

/// <summary>The block library, and how assets become files.</summary>
public sealed partial class ActivityInstaller
{
    public const string BLOCKLIBRARY_IDENTIFIER = "BlockLibrary";

    /// <summary>A small drawing is enlarged to this many pixels, so that it stays sharp as a block's icon.</summary>
    private const float LeastDrawingSize = 256;

    /// <summary>
    /// Counts the assets of the current bundle that aren't finished; InstallBundle adds them and
    /// InstallFile takes each off.
    /// </summary>
    private int _installingProcesses;

    public static void CopyBundleContent(object asset, string codeFolder, string recordedAudioFolder) =>
        CopyContent(asset, asset is AudioClip ? recordedAudioFolder : codeFolder, extension: "");

    /// <summary>Writes a text as it is, a picture as PNG and a sound as WAV, each under the asset's name.</summary>
    /// <param name="extension">Of a text's file; empty for ".json".</param>
    public static void CopyContent(object asset, string folder, string extension)
    {
        // An asset of another type, or null, is passed over without an error.
        switch (asset)
        {
            case TextResource text:
                SafeFile.WriteIfOther(Path.Combine(folder, text.Name + (extension.Length > 0 ? extension : ".json")), text.Bytes);
                break;
            case Texture picture:
                SafeFile.Write(Path.Combine(folder, PathUtility.IsPngFile(picture.Name) ? picture.Name : picture.Name + ".png"), ToPng(picture));
                break;
            case AudioClip sound:
                AudioSaveUtility.Save(sound.Name, folder, sound);
                break;
        }
    }

    private static byte[] ToPng(Texture picture)
    {
        // What isn't a drawing must be a PixelTexture, or the cast throws.
        if (picture is not VectorTexture drawing)
            return ((PixelTexture)picture).ToPng();

        // A drawing of 64 by 32 is scaled by 4 to 256 by 128. One of 512 by 128 would get 0.5, but
        // the lower bound of 1 keeps its size.
        var scale = Math.Max(1, LeastDrawingSize / Math.Max(drawing.Width, drawing.Height));
        var pixels = drawing.Raster((int)(drawing.Width * scale), (int)(drawing.Height * scale));
        var png = pixels.ToPng();
        // The raster was made only for this file, so it is freed here; the drawing remains the
        // caller's.
        Pivra.App.World.Destroy(pixels);
        return png;
    }

    private static void DeleteAllBut(IEnumerable<TextResource> texts, string folder)
    {
        // Subfolders go with all they hold; of the files, only those named after one of the texts
        // stay.
        Array.ForEach(Directory.GetDirectories(folder), SafeFile.DeleteFolder);
        foreach (var name in Directory.GetFiles(folder).Select(file => Path.GetFileName(file)).Except(texts.Select(text => text.Name + ".json")))
            SafeFile.Delete(Path.Combine(folder, name));
    }

    /// <summary>Nothing goes before the new texts are there, so that a full disk leaves a program that opens.</summary>
    private void WriteProgram(string codeFolder, object[] assets, bool deletesTheRest)
    {
        var audioFolder = Path.Combine(codeFolder, "RecordedAudio");
        var texts = assets.OfType<TextResource>().ToList();
        // TrueForAll stops at the first text that can't be written. The later ones aren't tried,
        // and nothing is deleted.
        var areWritten = texts.TrueForAll(text => Attempt(() => CopyBundleContent(text, codeFolder, audioFolder)));
        Attempt(() =>
        {
            if (deletesTheRest && areWritten && Directory.Exists(codeFolder))
                DeleteAllBut(texts, codeFolder);
            // The folders are made after the deletion, which would take them away again.
            Directory.CreateDirectory(audioFolder);
            Directory.CreateDirectory(Path.Combine(codeFolder, "CompositeBlocks"));
        });

        // Each asset has its own attempt, so one that fails doesn't keep the others from being
        // written.
        foreach (var asset in assets.Except(texts))
            Attempt(() => CopyBundleContent(asset, codeFolder, audioFolder));
    }

    private IEnumerator InstallBlockLibrary(AssetBundleInformation.Bundle[] bundles)
    {
        var library = PathUtility.InstallRootPath + BLOCKLIBRARY_IDENTIFIER;
        Attempt(() => Directory.CreateDirectory(library));
        foreach (var bundle in bundles)
        {
            onInstallContentStarted?.Invoke("Block bundle: " + bundle.bundleName);
            Logger.Debug("#> Install blockBundle: " + bundle.bundleName);
            yield return InstallBundle(library, bundle);
            yield return null;
            // Each bundle adds an equal part, whether or not its files could be written.
            Progress += ShareOfBlocks / bundles.Length;
        }
    }

    private IEnumerator InstallBundle(string folder, AssetBundleInformation.Bundle bundle)
    {
        var listing = Bundles.GetBundleAssetNames(bundle.bundleName);
        yield return listing;

        var names = listing.GetAssetNames() ?? [];
        Logger.Debug($"Asset paths: {names.Length} from bundle: {bundle.bundleName}");
        // The count is raised before the routines start, so each finds itself already counted when
        // it takes itself off.
        _installingProcesses += names.Length;
        foreach (var name in names)
            StartRoutine(InstallFile(folder, bundle, name));

        while (_installingProcesses > 0)
        {
            onInstallContentStarted?.Invoke($"{bundle.bundleName} processes: {_installingProcesses}");
            yield return null;
        }

        // The bundle has to stay loaded until the last routine has its asset, hence the wait
        // above.
        Bundles.UnloadAssetBundle(bundle.bundleName, force: true);
    }

    private IEnumerator InstallFile(string folder, AssetBundleInformation.Bundle bundle, string assetName)
    {
        var load = Bundles.LoadAssetAsync(bundle.bundleName, assetName, type: null);
        yield return load;

        if (load.GetAsset() is { } asset)
        {
            Logger.Debug("assetName: " + assetName);
            // With the top folder "blocks", "assets/blocks/move/a.json" becomes
            // "blocks/move/a.json" and is written to "blocks/move" in the library. If the folder
            // isn't found, IndexOf gives -1 and the whole name is kept.
            var fromTopFolder = assetName[(assetName.IndexOf($"/{bundle.topFolder}/", StringComparison.Ordinal) + 1)..];
            Attempt(() => CopyContent(asset, Path.Combine(folder, Path.GetDirectoryName(fromTopFolder)!), Path.GetExtension(assetName)));
            yield return null;
            yield return null;
            Release(asset);
        }
        else
        {
            Logger.Debug("Asset is null: " + assetName);
        }

        // Reached for a missing asset too, and after a failed write, since Attempt catches the
        // exception. Without it InstallBundle would wait forever.
        _installingProcesses--;
    }

    private void Release(object asset) => World.Destroy(asset as Destroyable);

    /// <summary>A full disk or a spoilt picture doesn't end the start; the next one installs again.</summary>
    private bool Attempt(Action write)
    {
        // The result tells WriteProgram whether it may delete; other callers ignore it and rely on
        // hasFailed.
        try
        {
            write();
            return true;
        }
        catch (Exception error)
        {
            Logger.Error("Something couldn't be installed: " + error.Message);
            hasFailed = true;
            return false;
        }
    }
}
