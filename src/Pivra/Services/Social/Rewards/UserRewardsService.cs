/*
 * Fetches the user's badges and the templates of those that can be earned. Both public calls go
 * through Get, which checks the login, builds the localized address and sends the bearer token.
 * They differ in resource, query and what they do with an error: GetRewards logs it,
 * GetRewardTemplates drops it.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Social;

public sealed class UserRewardsService(INetworkManager networkManager, ISession session, IKivoIDService kivoIdService, ConfigurationManager configurationManager)
    : IUserRewardsService
{
    private static readonly ILog Logger = LogManager.GetLogger<UserRewardsService>();

    public string? BasePath => configurationManager.applicationConfiguration.Endpoint("rewardsservice");

    /// <summary>
    /// A null or empty timestamp sends no query at all.
    /// </summary>
    public Promise<RewardsResponse?> GetRewards(string locale, string? timeStamp) => Get<RewardsResponse>(
        locale, "rewards", string.IsNullOrEmpty(timeStamp) ? null : new() { ["timestamp"] = timeStamp }, error => Logger.Error("Exception : " + error.Message));

    public Promise<RewardsTemplateResponse?> GetRewardTemplates(string locale) => Get<RewardsTemplateResponse>(locale, "reward-templates", query: null, _ => { });

    private Promise<T?> Get<T>(string locale, string resource, Dictionary<string, string>? query, Action<Exception> report)
    {
        // Returned ahead of OrNone, so this rejection reaches the caller instead of becoming null.
        if (!kivoIdService.IsAuthenticated)
            return Promise<T?>.Rejected(new KivoIDAuthenticationException("User is not authenticated"));

        // Locale "en-us" and resource "rewards" give BasePath followed by "/en-us/api/v1/rewards".
        var address = WebAddress.Parse($"{BasePath}/{WebAddress.Segment(locale)}/api/v1/{resource}");
        return networkManager.HTTPService.Get(address, query, RequestHeaders.Bearer(session), authenticate: true, (int)AuthorizationLevel.PlayAccount).Read<T>().OrNone(report);
    }
}
