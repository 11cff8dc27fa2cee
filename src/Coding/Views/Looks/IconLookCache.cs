/*
 * Maps a flavour and a number to an icon look through a cache of limited size, which is given Load
 * to fill it and Evict to let go of a look. Load registers this cache as an owner of the sprite
 * and of its texture, and Evict takes back the same two registrations, so the two methods must
 * change together.
 */
using Kivo.Logger;

namespace Programming.Block.View;

/// <summary>Keeps the pictures of library items that were shown last, and owns them for as long.</summary>
internal sealed class IconLookCache
{
    private static readonly ILog Logger = LogManager.GetLogger<IconLookCache>();

    private readonly BoundedCache<(ValueFlavour Flavour, int Value), IconLook?> boundedCache;

    public IconLookCache(int cacheSize) => boundedCache = new(cacheSize, Load, Evict);

    /// <summary>None where there is no such item.</summary>
    public IconLook? Lookup(ValueFlavour valueFlavour, int value) => boundedCache.Lookup((valueFlavour, value));

    private IconLook? Load((ValueFlavour Flavour, int Value) key)
    {
        // Only sounds get a picture here; for another flavour, or without a sound library, the
        // result is null and nothing is owned.
        var icon = key.Flavour is BuiltinValueFlavour { Type: ValueFlavourType.SoundID } ? SoundLibrary.Instance?.GetIconForIndex(key.Value) : null;
        if (icon is null)
            return null;

        Logger.Debug($"icon look cache: loading {key.Flavour}/{key.Value} = {icon}");
        SharedResourceTracker.Instance.AddOwner(new DisposableEngineObject(icon, isEngineResource: false), this);
        SharedResourceTracker.Instance.AddOwner(new DisposableEngineObject(icon.Texture, isEngineResource: false), this);
        return new IconLook(icon, SpriteSource.File);
    }

    private void Evict(IconLook? look)
    {
        // Load took no ownership for a null look, so there is nothing to give back.
        if (look?.IconSprite is not { } icon)
            return;

        Logger.Debug("icon look cache: evicting " + icon);
        SharedResourceTracker.Instance.RemoveOwner(new DisposableEngineObject(icon, isEngineResource: false), this);
        SharedResourceTracker.Instance.RemoveOwner(new DisposableEngineObject(icon.Texture, isEngineResource: false), this);
    }
}
