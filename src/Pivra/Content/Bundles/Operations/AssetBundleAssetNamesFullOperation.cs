/*
 * Turns a web request for a bundle's manifest text into a list of asset paths. Update is to be
 * called once a frame: it returns true while the request runs, then stores either the parsed names
 * or an error and returns false.
 */
using Pivra;

namespace Halix;

/// <summary>Reads the names from the text beside a bundle, where each has a line between "Assets:" and "Dependencies:".</summary>
internal sealed class AssetBundleAssetNamesFullOperation(WebRequest request) : AssetBundleAssetNamesOperation
{
    private const string Bullet = "- ";

    private string[]? names;

    /// <summary>
    /// Follows from the results alone, so Parse must not return null. A manifest without assets
    /// gives an empty array, which counts as done.
    /// </summary>
    public override bool IsDone => names is not null || Error is not null;

    public override string[]? GetAssetNames() => names;

    public override bool Update()
    {
        if (!request.IsDone)
            return true;

        if (request.Error is { } error)
        {
            App.World.Log.Log("Manifest error: " + error);
            Fail(error);
        }
        else
        {
            names = Parse(request.Text, App.World.Log);
        }

        return false;
    }

    private static string[] Parse(string text, EngineLog log)
    {
        log.Log("#> Manifest load done");
        log.Log("Manifest content: " + text);
        // The lines "Assets:", "- Assets/a.png", "- Assets/b.png", "Dependencies:" give two names
        // without their bullets. Line endings are unified first, since "Assets:" must be the whole
        // line; with "Assets: []" the result is empty.
        string[] names =
        [
            .. text.ReplaceLineEndings("\n").Split('\n')
                .SkipWhile(line => line != "Assets:").Skip(1)
                .TakeWhile(line => line.StartsWith(Bullet, StringComparison.Ordinal))
                .Select(line => line[Bullet.Length..]),
        ];
        log.Log("AssetsIndex fount at: " + text.IndexOf("Assets:", StringComparison.Ordinal));
        log.Log("Asset paths found: " + names.Length);
        return names;
    }
}
