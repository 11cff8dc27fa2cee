namespace Programming;

public sealed partial class VariableIconLibrary
{
    /// <summary>The symbols to choose from.</summary>
    private sealed class SymbolBigLib(VariableIconLibrary library) : ITypedBigLib<int>
    {
        public IReadOnlyList<IBigLibCategory> Categories => (library.config?.Groups ?? [])
            .Where(group => group.Icons.Count > 0)
            .Select(group => new SymbolBigLibCategory(library, group))
            .ToList();

        public int ValueForItem(IBigLibItem item) => (item as SymbolBigLibItem)?.Index ?? 0;
    }
}
