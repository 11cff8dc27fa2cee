namespace Programming;

public sealed partial class IconLibrary
{
    /// <summary>An icon library to choose from.</summary>
    private sealed class IconBigLib(UrlLibraryAccess access) : IBigLib
    {
        private readonly PIconIndex index = access.LoadJson<PIconIndex>(PIconIndex.ConfigFileName) ?? new PIconIndex();

        public IReadOnlyList<IBigLibCategory> Categories => index.categories.ConvertAll(name => new IconBigLibCategory(access, name));
    }
}
