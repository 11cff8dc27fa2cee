using Kivo.Logger;

namespace Programming;

/// <summary>Block definitions in their order and by type name. Of two with the same name the first counts.</summary>
internal sealed class BlockDefinitionSet<T>
    where T : IBlockDefinitionMetadataView
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(BlockDefinitionSet<>));

    private readonly OrderedDictionary<string, T> definitions = [];

    public IReadOnlyList<T> All => definitions.Values;

    public T? Find(string typeName) => definitions.GetValueOrDefault(typeName);

    public void Set(IEnumerable<T> newDefinitions)
    {
        definitions.Clear();
        foreach (var definition in newDefinitions)
        {
            if (!definitions.TryAdd(definition.TypeName, definition))
                Logger.Warn($"Duplicate block name: '{definition.TypeName}'");
        }
    }

    public void Remove(string typeName) => definitions.Remove(typeName);
}
