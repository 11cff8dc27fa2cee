namespace Programming;

public sealed partial class IconLibrary
{
    private sealed class IconBigLibItem(UrlLibraryAccess library, string itemID) : IBigLibItem
    {
        public string ItemID => itemID;

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoad(itemID) ?? new DummyLoadOperation<Sprite>(null);
    }
}
