namespace Kivo.Core.GameEvents;

/// <summary>Three free texts about an event.</summary>
public sealed record AdditionalPropModel(string? additionalProp1, string? additionalProp2, string? additionalProp3);
