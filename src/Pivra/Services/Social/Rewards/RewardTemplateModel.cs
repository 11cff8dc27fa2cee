namespace Kivo.Social;

/// <summary>A badge that can be earned, and by what.</summary>
public sealed record RewardTemplateModel(TemplateCriteria? criteria, string? name, string? experience, RewardData? rewardData);
