namespace Tovmark.Kivo.CoreSDK;

public sealed class PromotionPage
{
    public List<PromotedItem>? Content;
    public string? NextPage, PreviousPage;
    public int PageNumber, TotalNumberOfPages, TotalNumberOfItems;
}
