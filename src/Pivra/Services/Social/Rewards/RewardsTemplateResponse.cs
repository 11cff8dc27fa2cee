/*
 * Wraps the array of badge templates, which may be null.
 */
namespace Kivo.Social;

public sealed record RewardsTemplateResponse(RewardTemplateModel[]? data);
