/*
 * Wraps the array of the user's badges, which may be null.
 */
namespace Kivo.Social;

public sealed record RewardsResponse(RewardModel[]? data);
