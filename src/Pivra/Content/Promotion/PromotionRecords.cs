namespace Tovmark.Kivo.CoreSDK;

// What the content service answers. The names of the fields are its keys.

public sealed class PromotedItemsContainer
{
    public List<PromotedItem>? TopPromotedItems;
    public List<PromotionList>? PromotionLists;
}

/// <summary>A video or an app that the service recommends. Its id may stand in braces.</summary>
public sealed class PromotedItem
{
    public string? ItemType, CatalogType, EntryDate, PrimaryImageUri, Id, Title, ThumbnailUri;

    public override string ToString() => $"{Id} ({Title})";
}

public sealed class PromotionList
{
    public string? Id, Uri;

    public override string ToString() => $"PromotionList {Id} ({Uri})";
}
