/*
 * Names the action type that a badge's criteria refer to.
 */
namespace Kivo.Social;

public sealed record FieldCondition(string? actionType);
