/*
 * Finds the sprite of a composite block from its icon path. A library name is loaded through
 * IconLibrary, any other as a texture from the block's folder, and both loads get the block's
 * resource scope. A missing scope, an unknown item or an unreadable file is logged and leads to
 * the sprite for unknown things.
 */
using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

/// <summary>The icons of blocks that were built from other blocks.</summary>
internal static class CompositeBlockIcons
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(CompositeBlockIcons));

    public static Sprite? GetCompositeSprite(ICompositeBlockDefinition definition) => GetCompositeSprite(definition.SerializableBlockDefinition);

    /// <summary>An item of the icon library, or a picture in the block's own folder; else the sprite for unknown things.</summary>
    public static Sprite? GetCompositeSprite(PCompositeBlockDefinition definition)
    {
        if (definition.resourceScope is { } scope)
            return Load(definition, scope) ?? SpriteRepo.Instance?.UnknownSprite;

        Logger.Error("resourceScope not set on block: " + definition.typeName);
        return SpriteRepo.Instance?.UnknownSprite;
    }

    private static Sprite? Load(PCompositeBlockDefinition definition, ResourceScope scope)
    {
        var name = definition.iconFilePath ?? "";
        // For example, "/animals/cat" is looked up in the library, but "cat.png" in the block's
        // folder.
        if (IconLibrary.IconNameRefersToLibraryItem(name))
        {
            var icon = IconLibrary.Instance.Load(name, scope);
            if (icon is null)
                Logger.Warn("Unknown icon: " + name);
            return icon;
        }

        if (LoadTexture(definition, scope, name) is { } texture)
            return new Sprite(texture) { Name = name };

        Logger.Warn("No icon found at path: " + name + " for block " + definition.typeName);
        return null;
    }

    private static Texture? LoadTexture(PCompositeBlockDefinition definition, ResourceScope scope, string name)
    {
        // Only these file, access and data errors become null; other exceptions reach the caller.
        // Load then adds its own warning.
        try
        {
            // A block without a folder gives null without an exception.
            return definition.folder is { } folder ? scope.GetTexture(folder, name) : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Logger.Error("Can't load icon: " + name + ": " + error);
            return null;
        }
    }
}
