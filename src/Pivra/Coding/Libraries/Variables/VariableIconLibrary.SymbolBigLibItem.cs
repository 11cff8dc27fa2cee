using System.Globalization;

namespace Programming;

public sealed partial class VariableIconLibrary
{
    private sealed class SymbolBigLibItem(VariableIconLibrary library, int index) : IBigLibItem
    {
        public int Index => index;

        public string ItemID => index.ToString(CultureInfo.InvariantCulture);

        public ILoadOperation<Sprite> LoadIcon() => new DummyLoadOperation<Sprite>(library.GetIconForIndex(index));
    }
}
