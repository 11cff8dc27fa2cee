using Newtonsoft.Json;

namespace Halix;

/// <summary>A block as an activity lists it. Entries of the same name are equal.</summary>
public sealed class BlockContainerData : IEquatable<BlockContainerData>
{
    [JsonProperty] private ModelType _model = ModelType.Generic;
    [JsonProperty] private bool _explicitInPalette;

    /// <summary>The type name, or the name within the model's folder of the library.</summary>
    [JsonProperty("_name")]
    public string Name { get; init; } = "";

    /// <summary>Decides its tab in the palette.</summary>
    [JsonProperty("_category")]
    public string Category { get; init; } = "";

    /// <summary>Whether finishing the activity brings it into free play.</summary>
    [JsonProperty("_toUnlock")]
    public bool ToUnlock { get; init; }

    /// <summary>How often it may be used; 0 sets no limit.</summary>
    [JsonProperty("_consumableAmount")]
    public int ConsumableAmount { get; init; }

    public ModelType Model
    {
        get => _model;
        set => _model = Enum.IsDefined(value) ? value : ModelType.Generic;
    }

    public bool ExplicitInPalette
    {
        get => _explicitInPalette;
        set => _explicitInPalette = value;
    }

    /// <summary>The type name that it has as a block of the library.</summary>
    public string LibraryPath => $"/{Model}/{Name}";

    public bool Equals(BlockContainerData? other) => Name == other?.Name;

    public override bool Equals(object? obj) => Equals(obj as BlockContainerData);

    public override int GetHashCode() => Name.GetHashCode();

    public override string ToString() => Name;
}
