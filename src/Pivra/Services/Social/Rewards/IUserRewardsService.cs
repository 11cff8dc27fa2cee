using Kivo.Core.Promises;

namespace Kivo.Social;

/// <summary>The user's badges. Both calls are rejected while nobody is logged in; any other failure resolves them with null.</summary>
public interface IUserRewardsService
{
    /// <summary>What the paths of the badges' pictures are joined to; null when the configuration names no such service.</summary>
    string? BasePath { get; }

    Promise<RewardsResponse?> GetRewards(string locale, string? timeStamp);

    Promise<RewardsTemplateResponse?> GetRewardTemplates(string locale);
}
