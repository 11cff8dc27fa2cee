namespace Kivo.Social;

/// <summary>How a badge shows. Its two pictures are paths behind <see cref="IUserRewardsService.BasePath"/>.</summary>
public sealed record RewardData(
    string? inactiveIconUrl,
    string? howYouGotIt,
    string? description,
    string? iconUrl,
    string? title,
    string? howToGetIt,
    string? buttonTextUnlocked,
    string? buttonTextInactive);
