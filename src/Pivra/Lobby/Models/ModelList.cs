namespace Halix;

/// <summary>The top of the catalogue: each model that has themes, once.</summary>
public sealed class ModelList
{
    public ModelListEntry[] Models { get; private set; } = [];

    public int Count => Models.Length;

    public ModelListEntry? Get(ModelType type) => Array.Find(Models, entry => entry.Type == type);

    public ActivityThemeList? GetThemes(ModelType type) => Get(type)?.ThemeList;

    public bool Contains(ModelType type) => Get(type) is not null;

    public void Add(ModelListEntry entry) => Models = [.. Models, entry];

    public void Clear() => Models = [];
}
