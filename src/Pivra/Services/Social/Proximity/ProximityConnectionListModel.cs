namespace Kivo.ProximityService;

/// <param name="NextBatch">Asks for the next page; null on the last.</param>
public sealed record ProximityConnectionListModel(List<ProximityConnectionModel>? Friends, string? NextBatch);
