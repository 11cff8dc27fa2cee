namespace Pivra;

/// <summary>A video or an app that the content service recommends.</summary>
public sealed class PromotedItem
{
    /// <summary>It may stand in braces.</summary>
    public string? Id { get; set; }
}
