namespace Kivo.Social.Inventory;

/// <summary>Something that an avatar can wear.</summary>
public sealed record Item(
    string? Id,
    bool Public,
    string? Theme,
    string? SlotType,
    string? ItemAssetsBundle,
    DateTime UnlockDate,
    bool IsExternalIp,
    string? SupportedIn,
    string? Name,
    string? FigureType,
    Images? Images);
