using Engine.Resources;
using Newtonsoft.Json;

namespace Programming;

/// <summary>
/// Reads the built-in block types: one file of rows for each <see cref="Category"/>, named after it. The rows stand in
/// the order of the palette.
/// </summary>
public static class BlockTable
{
    public const string Folder = "Programming/Blocks";

    /// <summary>Misspelt members fail, so that no row says less than it seems to.</summary>
    private static readonly JsonSerializerSettings Settings = new() { MissingMemberHandling = MissingMemberHandling.Error };

    public static List<SerializableBlockDefinition> Load(ResourceLibrary resources)
    {
        var definitions = new List<SerializableBlockDefinition>();
        foreach (var file in resources.LoadAll<TextResource>(Folder))
        {
            var category = Enum.Parse<Category>(file.Name);
            foreach (var row in JsonConvert.DeserializeObject<List<BlockRow>>(file.Text, Settings)!)
                definitions.Add(row.CreateDefinition(category, order: definitions.Count + 1));
        }

        return definitions;
    }
}
