using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The pictures of the coding component by name.</summary>
public sealed class SpriteRepo : Component, IManager
{
    private const string Folder = "Programming/Sprites";
    private const string UnknownName = "Unknown";

    private static readonly ILog Logger = LogManager.GetLogger<SpriteRepo>();
    private static readonly ClassWide<SpriteRepo?> Registered = new();

    /// <summary>Variants in double size are named after the picture. They are preferred; the last of these most of all.</summary>
    private static readonly string[] Variants = ["@2x", "x2"];

    private static readonly (ValueFlavourType Type, string Low, string High)[] SliderIcons =
    [
        (ValueFlavourType.Steering, "icnWheelLeft", "icnWheelRight"),
        (ValueFlavourType.Volume, "imgSliderZero", "icnLoudness"),
        (ValueFlavourType.Distance, "imgSliderZero", "icnDistanceMax"),
        (ValueFlavourType.DistancePercentage, "imgSliderZero", "icnDistanceMax"),
        (ValueFlavourType.ReflectedLight, "imgSliderZero", "icnReflectedLightMax"),
        (ValueFlavourType.Speed, "icnSpeedNegative", "icnSpeedPositive"),
        (ValueFlavourType.Power, "icnPowerLow", "icnPowerHigh"),
        (ValueFlavourType.VolumeOut, "icnBlockSoundVolumeLow", "icnBlockSoundVolumeHigh"),
    ];

    /// <summary>Never disposed: whoever borrows the sprite for unknown things is never its last owner.</summary>
    private readonly BasicResourceScope ownership = new();

    private readonly Dictionary<string, Sprite> spriteDictionary = [];

    /// <summary>By the name without its ending.</summary>
    private readonly Dictionary<string, Sprite> variants = [];
    private readonly Dictionary<ValueFlavourType, IReadOnlyList<Sprite?>> valueFlavourSpriteSets = [];

    public static SpriteRepo? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    /// <summary>Stands in for whatever is missing.</summary>
    public Sprite? UnknownSprite { get; private set; }

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        foreach (var sprite in World.Resources.LoadAll<Sprite>(Folder))
        {
            if (!spriteDictionary.TryAdd(sprite.Name, sprite))
                Logger.Error("Two or more sprites with the same name in sprite repo isn't supported. Sprite name: " + sprite.Name);
        }

        foreach (var variant in Variants)
        {
            foreach (var (name, sprite) in spriteDictionary)
            {
                if (name.EndsWith(variant, StringComparison.Ordinal))
                    variants[name[..^variant.Length]] = sprite;
            }
        }

        UnknownSprite = GetSpriteFromName(UnknownName);
        if (UnknownSprite is not null)
            ownership.AddResource(UnknownSprite, isEngineResource: true);
        foreach (var (type, low, high) in SliderIcons)
            valueFlavourSpriteSets[type] = [GetSpriteFromName(low), GetSpriteFromName(high)];
    }

    public void TearDown()
    {
        spriteDictionary.Clear();
        variants.Clear();
        valueFlavourSpriteSets.Clear();
    }

    /// <param name="optional">Whether the log needn't mention a missing one.</param>
    public Sprite? GetSpriteFromName(string? spriteName, bool optional = false)
    {
        if (string.IsNullOrEmpty(spriteName))
        {
            Logger.Error("Spritename cannot be null or empty");
            return null;
        }

        if (variants.TryGetValue(spriteName, out var sprite) || spriteDictionary.TryGetValue(spriteName, out sprite))
            return sprite;

        if (!optional)
            Logger.Warn("Sprite Repo doesn't have a sprite with sprite name: " + spriteName);
        return null;
    }

    /// <summary>The pictures at the low and the high end of the flavour's slider, if it has any.</summary>
    public IReadOnlyList<Sprite?>? GetIconsForFlavour(ValueFlavour? flavour) =>
        flavour is BuiltinValueFlavour ? valueFlavourSpriteSets.GetValueOrDefault(flavour.Type) : null;
}
