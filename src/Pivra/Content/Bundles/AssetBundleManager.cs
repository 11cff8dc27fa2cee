using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Modules.Common.Singletons;
using static Halix.AssetBundleUtility;

namespace Halix;

/// <summary>
/// Loads the content's bundles and shares them. Every request counts one reference, to be given back with
/// <see cref="UnloadAssetBundle"/>. A bundle's name is the same with and without its extension.
/// </summary>
public sealed class AssetBundleManager : SceneSingleton<AssetBundleManager>
{
    private readonly Dictionary<string, LoadedAssetBundle> bundles = [];
    private readonly List<LoadedAssetBundle> downloadingRequests = [];
    private readonly List<AssetBundleLoadOperation> inProgressOperations = [];

    /// <summary>Only a content editor reads the sources in place of bundles; a player never does.</summary>
    public bool SimulatingAssetBundleLoading => false;

    /// <summary>Bundles can be loaded earlier, but come without their dependencies.</summary>
    public bool IsReady => Manifest is not null;

    public AssetBundleManifest? Manifest { get; private set; }

    /// <summary>The full paths of the icons that a project can have.</summary>
    public string[] FreePlayProjectIconNames { get; private set; } = [];

    /// <param name="assetName">None gives no operation; an empty one means all assets.</param>
    /// <param name="type">None takes any kind.</param>
    [return: NotNullIfNotNull(nameof(assetName))]
    public AssetBundleLoadAssetOperation? LoadAssetAsync(string bundleName, string? assetName, Type? type) =>
        assetName is null ? null : Track(new AssetBundleLoadAssetOperationFull(Request(bundleName), assetName, type));

    public AssetBundleLoadAssetOperation LoadAllAssetsAsync(string bundleName, Type? type) => LoadAssetAsync(bundleName, "", type);

    public AssetBundleAssetNamesOperation GetBundleAssetNames(string bundleName)
    {
        var url = $"{World.Platform.PackageUrlPrefix}{GetBundleDirectory()}/{Request(bundleName).Name}.manifest";
        World.Log.Log("Loading manifest at path: " + url);
        return Track(new AssetBundleAssetNamesFullOperation(World.Web.Get(url).Send()));
    }

    public void LoadAssetBundle(string bundleName) => Request(bundleName);

    /// <param name="force">Unloads it whoever else holds it, and destroys all that was loaded from it.</param>
    public void UnloadAssetBundle(string bundleName, bool force)
    {
        if (bundles.TryGetValue(GetBundleNameWithExtension(bundleName), out var bundle))
            Release(bundle, force);
    }

    /// <summary>None until it and all that it depends on have come.</summary>
    /// <param name="error">Why it, or one that it depends on, has failed; else empty.</param>
    public LoadedAssetBundle? GetLoadedAssetBundle(string bundleName, out string error)
    {
        error = "";
        return bundles.TryGetValue(GetBundleNameWithExtension(bundleName), out var bundle) && bundle.IsComplete(out error) ? bundle : null;
    }

    protected override void Init()
    {
        base.Init();
        StartRoutine(DoInit());
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < downloadingRequests.Count; i++)
        {
            var bundle = downloadingRequests[i];
            if (!bundle.TryArrive())
                continue;

            downloadingRequests.RemoveAt(i--);
            OnArrived(bundle);
        }

        inProgressOperations.RemoveAll(static operation => !operation.Update());
    }

    private IEnumerator DoInit()
    {
        yield return OBBDownloadManager.WaitIfNeeded();
        Logger.Verbose("DoInit - waiting for information file");
        yield return WaitForInformation();
        if (Information is null)
            yield break;

        var icons = GetBundleAssetNames(FreeplayIconsBundleName);
        yield return icons;
        FreePlayProjectIconNames = icons.GetAssetNames() ?? [];

        var manifestPath = GetBundleDirectory();
        Logger.Verbose("DoInit - Attempting to load manifest at path: " + manifestPath);
        var request = AssetBundleLoadFromFileAsyncRequest.LoadAsync(manifestPath + "/" + PlatformUtilities.GetActivePlatformName());
        yield return request;

        Manifest = request.AssetBundle?.Load<AssetBundleManifest>(nameof(AssetBundleManifest));
        if (request.AssetBundle is null)
            Logger.Error("DoInit - Failed to load manifest at path " + manifestPath);
        else if (Manifest is null)
            Logger.Error("DoInit - Manifest at path " + manifestPath + " is null!");
    }

    private T Track<T>(T operation) where T : AssetBundleLoadOperation
    {
        inProgressOperations.Add(operation);
        return operation;
    }

    private LoadedAssetBundle Request(string bundleName)
    {
        var bundle = Hold(GetBundleNameWithExtension(bundleName));
        bundle.Dependencies ??= Manifest?.GetAllDependencies(bundle.Name).Select(Hold).ToArray();
        return bundle;
    }

    private LoadedAssetBundle Hold(string name)
    {
        if (bundles.TryGetValue(name, out var known) && known.Error is null)
        {
            known.IncreaseReferenceCount();
            return known;
        }

        var path = GetBundleDirectory() + "/" + name;
        Logger.Verbose("Loading Asset Bundle: " + path);
        var request = AssetBundleLoadFromFileAsyncRequest.LoadAsync(path);
        var bundle = bundles[name] = known?.Retry(request) ?? new LoadedAssetBundle(name, request);
        downloadingRequests.Add(bundle);
        return bundle;
    }

    private void OnArrived(LoadedAssetBundle bundle)
    {
        if (bundle.Error is not null)
        {
            Logger.Error($"Assetbundle download error with key: {bundle.Name}, and error: {bundle.Error}");
            ReleaseDependencies(bundle);
        }
        else if (bundle.ReferenceCount == 0)
        {
            Unload(bundle, force: false);
        }
    }

    private void Release(LoadedAssetBundle bundle, bool force)
    {
        if (bundle.DecreaseReferenceCount() && !force)
            return;

        // One that is still on its way goes when it arrives, unless it is asked for again before.
        bundle.DropAllReferences();
        Unload(bundle, force);
        ReleaseDependencies(bundle);
    }

    private void Unload(LoadedAssetBundle bundle, bool force)
    {
        if (bundle.Bundle is not { IsLoaded: true } loaded)
            return;

        loaded.Unload(withLoadedAssets: force);
        bundles.Remove(bundle.Name);
    }

    private void ReleaseDependencies(LoadedAssetBundle bundle)
    {
        var dependencies = bundle.Dependencies ?? [];
        bundle.Dependencies = null;
        foreach (var dependency in dependencies)
            Release(dependency, force: false);
    }
}
