/*
 * States a badge's criteria as quantity type, count and field condition.
 */
namespace Kivo.Social;

public sealed record TemplateCriteria(string? quantityType, int count, FieldCondition? fieldCondition);
