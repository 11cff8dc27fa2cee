using Kivo.Logger;
using Modules.Common.Util;

namespace Programming;

/// <summary>Reads the pictures and index files of a library: a folder of the installed package, or the user's own.</summary>
/// <param name="streamingBasePath">The folder's address.</param>
public sealed class UrlLibraryAccess(Uri streamingBasePath)
{
    private const string IconExtension = ".png";

    private static readonly ILog Logger = LogManager.GetLogger<UrlLibraryAccess>();

    /// <summary>Always the same, since scopes know by it what they have loaded.</summary>
    private ResourceScope.Loader<Sprite> IconLibraryLoader => field ??= Loader;

    /// <summary>The address of an item; none, with an error in the log, for what is no id.</summary>
    /// <param name="itemID">"/" and a path in the library.</param>
    public Uri? CompletePathForItemID(string itemID)
    {
        if (itemID.StartsWith('/') && Persistence.FolderNames.IsSafe(itemID.TrimStart('/')))
            return LocalUrl(itemID);

        Logger.Error("Icon path is malformed: '" + itemID + "'");
        return null;
    }

    /// <param name="relativePath">With or without "/" before it.</param>
    public Uri LocalUrl(string relativePath) => streamingBasePath.Combine(relativePath.TrimStart('/'));

    /// <summary>Begins to load an item's icon; none when that is no id.</summary>
    public ILoadOperation<Sprite>? AsyncLoad(string itemID) =>
        CompletePathForItemID(itemID + IconExtension) is { } url ? new WWWSpriteLoadOperation(itemID, UrlUtil.Request(url)) : null;

    /// <summary>Begins to load the picture of a file.</summary>
    public ILoadOperation<Sprite>? AsyncLoadIcon(string? relativePath) =>
        relativePath is null ? null : new WWWSpriteLoadOperation(relativePath, UrlUtil.Request(LocalUrl(relativePath)));

    /// <summary>An item's icon, which the scope then owns.</summary>
    public Sprite? Load(string itemID, ResourceScope resourceScope) => resourceScope.GetSprite(IconLibraryLoader, itemID);

    /// <summary>An item's icon. The caller's thread sleeps until it is there.</summary>
    /// <param name="fallbackSprite">In place of one that can't be loaded; without it, the sprite for unknown things.</param>
    public Sprite? Load(string itemID, Sprite? fallbackSprite) => Load(itemID, out _, fallbackSprite);

    /// <param name="isEngineResource">Whether it ships with the app, as what stands in for a missing icon does.</param>
    /// <inheritdoc cref="Load(string, Sprite?)"/>
    public Sprite? Load(string itemID, out bool isEngineResource, Sprite? fallbackSprite)
    {
        using var operation = AsyncLoad(itemID);
        while (operation is { IsDone: false })
            Hack.Wait(1);

        var sprite = operation?.Result;
        isEngineResource = sprite is null;
        if (operation is not null && sprite is null)
            Logger.Warn("Library couldn't find an icon. Error message: " + operation.ErrorText + " " + itemID);
        return sprite ?? StandIn(fallbackSprite);
    }

    /// <summary>An index file; none, with a warning in the log, when it is missing.</summary>
    /// <exception cref="Newtonsoft.Json.JsonException">It doesn't fit the record.</exception>
    public T? LoadJson<T>(string relativeJsonPath)
        where T : class
    {
        var url = LocalUrl(relativeJsonPath);
        using var request = UrlUtil.Request(url).Send();
        UrlUtil.Wait(request);
        if (request.Error is null)
            return JsonParser.Parser.DeserializeJson<T>(request.Text);

        Logger.Warn("JSON resource not found: " + url + " error: " + request.Error);
        return null;
    }

    private static Sprite? StandIn(Sprite? fallbackSprite)
    {
        if (SpriteRepo.Instance is { } repo)
            return fallbackSprite ?? repo.UnknownSprite;

        Logger.Error("SpriteRepo not initialized!");
        return null;
    }

    private Sprite? Loader(string path, out bool isEngineResource) => Load(path, out isEngineResource, null);
}
