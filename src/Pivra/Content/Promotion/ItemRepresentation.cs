/*
 * Keeps a promoted item together with its two sprites, and works out where their files lie in
 * persistent data. SetImages swaps sprites in and ClearCache destroys them; the addresses are
 * empty here until a subclass such as VideoItemRepresentation overrides them.
 */
using Halix;
using Pivra;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>A promoted item with its pictures, which it owns together with their textures.</summary>
public class ItemRepresentation(PromotedItem? promotedItem)
{
    [Flags]
    public enum ERepresentationImage
    {
        Thumbnail = 1,
        Primary = 2,
        All = Thumbnail | Primary,
    }

    public PromotedItem? PromotedItem => promotedItem;

    public Sprite? PrimaryImage { get; private set; }

    public Sprite? Thumbnail { get; private set; }

    /// <summary>A file right in the folder of persistent data, whatever a service has put into the identifier.</summary>
    public static string GetSavePath(string? url, string? identifier, string addition)
    {
        // The query is cut off before the extension is read: "a/pic.png?w=200" with id "{7}" and
        // "_PRIMARY" gives "{7}__PRIMARY.png". Without a url there is no extension.
        var name = identifier + (addition.Length > 0 ? "_" + addition : "") + Path.GetExtension(url?.Split('?', '#')[0]);
        return App.World.Folders.PersistentData + "/" + name.Replace('/', '_').Replace('\\', '_').Replace("..", "__");
    }

    public static void DeleteSprite(Sprite? sprite)
    {
        // The texture goes with its sprite, so no other sprite may share it.
        App.World.Destroy(sprite?.Texture);
        App.World.Destroy(sprite);
    }

    public virtual string GetStreamingUrl() => "";

    public virtual string GetDownloadUrl() => "";

    public virtual bool HasTrailers() => false;

    public string GetPrimaryImagePath() => promotedItem is null ? "" : GetSavePath(promotedItem.PrimaryImageUri, promotedItem.Id, "_PRIMARY");

    public string GetThumbnailPath() => promotedItem is null ? "" : GetSavePath(promotedItem.ThumbnailUri, promotedItem.Id, "_THUMBNAIL");

    /// <summary>
    /// Without an item the path is empty, for which File.Exists is false.
    /// </summary>
    public bool ExistsPrimary() => File.Exists(GetPrimaryImagePath());

    public bool ExistsThumbnail() => File.Exists(GetThumbnailPath());

    /// <summary>A picture that isn't given stays as it is.</summary>
    public void SetImages(Texture? primary, Texture? thumbnail) => (PrimaryImage, Thumbnail) = (Replaced(PrimaryImage, primary), Replaced(Thumbnail, thumbnail));

    public void ClearCache()
    {
        DeleteSprite(PrimaryImage);
        DeleteSprite(Thumbnail);
        PrimaryImage = Thumbnail = null;
    }

    private static Sprite? Replaced(Sprite? old, Texture? texture)
    {
        // Given the same texture again, the sprite must stay: deleting it would destroy the very
        // texture that was handed in.
        if (texture is null || texture == old?.Texture)
            return old;

        DeleteSprite(old);
        return SpriteUtility.CreateSprite(texture);
    }
}
