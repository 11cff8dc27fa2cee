namespace Kivo.Social;

/// <param name="rewarded">Whether the user has earned it.</param>
/// <param name="experience">The app that it belongs to.</param>
public sealed record RewardModel(double createdAt, bool rewarded, string? rewardTemplateName, double updatedAt, string? experience, RewardData? rewardData);
