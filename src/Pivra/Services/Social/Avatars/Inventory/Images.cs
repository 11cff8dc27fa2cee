namespace Kivo.Social.Inventory;

/// <param name="item">The address of the item's picture.</param>
public sealed record Images(string? item);
