using Newtonsoft.Json;

namespace Programming;

/// <summary>
/// Reads the built-in block types: one file of rows for each <see cref="Category"/>, named after it. The rows stand in
/// the order of the palette. What their parameters take stands in a file of its own.
/// </summary>
public static class BlockTable
{
    public const string Folder = "Programming/Blocks";
    public const string ParametersFile = "Programming/BlockParameters.json";

    /// <summary>Misspelt members fail, so that no row says less than it seems to.</summary>
    private static readonly JsonSerializerSettings Settings = new() { MissingMemberHandling = MissingMemberHandling.Error };

    public static List<SerializableBlockDefinition> Load(ResourceLibrary resources)
    {
        var parameters = resources.Load<TextResource>(ParametersFile) is { } shared ? Read<Dictionary<string, ParameterRow>>(shared) : [];
        var definitions = new List<SerializableBlockDefinition>();
        foreach (var file in resources.LoadAll<TextResource>(Folder).OrderBy(file => CategoryOf(file) == Category.Undefined).ThenBy(CategoryOf))
        {
            foreach (var row in Read<List<BlockRow>>(file))
                definitions.Add(row.CreateDefinition(CategoryOf(file), order: definitions.Count + 1, parameters));
        }

        return definitions;
    }

    private static Category CategoryOf(TextResource file) => Enum.Parse<Category>(file.Name);

    private static T Read<T>(TextResource file) => JsonConvert.DeserializeObject<T>(file.Text, Settings)!;
}
