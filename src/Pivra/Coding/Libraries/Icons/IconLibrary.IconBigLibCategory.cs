using Newtonsoft.Json;

namespace Programming;

public sealed partial class IconLibrary
{
    private sealed class IconBigLibCategory(UrlLibraryAccess library, string categoryName) : IBigLibCategory
    {
        private readonly List<string> items = ReadItems(library, categoryName);

        public int ItemCount => items.Count;

        public IReadOnlyList<IBigLibItem> Items => items.ConvertAll(name => new IconBigLibItem(library, "/" + categoryName + "/" + name));

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoadIcon(categoryName + "/" + PIconCategory.IconFileName)!;

        private static List<string> ReadItems(UrlLibraryAccess library, string categoryName)
        {
            try
            {
                if (library.LoadJson<PIconCategory>(categoryName + "/" + PIconCategory.ConfigFileName)?.items is { } items)
                    return items;
            }
            catch (Exception error) when (error is JsonException or IOException)
            {
                Logger.Debug("Unreadable icon library category", error);
            }

            Logger.Error("Bad icon library category: " + categoryName);
            return [];
        }
    }
}
