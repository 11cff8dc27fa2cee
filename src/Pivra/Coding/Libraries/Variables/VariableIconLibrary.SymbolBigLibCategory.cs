namespace Programming;

public sealed partial class VariableIconLibrary
{
    private sealed class SymbolBigLibCategory(VariableIconLibrary library, PVariableIconGroup groupConfig) : IBigLibCategory
    {
        public int ItemCount => groupConfig.Icons.Count;

        public IReadOnlyList<IBigLibItem> Items =>
            [.. Enumerable.Range(groupConfig.StartIndex, ItemCount).Select(index => new SymbolBigLibItem(library, index))];

        /// <summary>The first symbol's.</summary>
        public ILoadOperation<Sprite> LoadIcon() => new DummyLoadOperation<Sprite>(library.GetIconForIndex(groupConfig.StartIndex));
    }
}
