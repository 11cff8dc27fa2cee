using Kivo.Core.Configuration;
using Kivo.Core.Promises;
using Newtonsoft.Json.Linq;

namespace Kivo.Core.Network;

/// <summary>Asks the search service, with the key and at the address of the configuration in force.</summary>
public sealed class NetworkServiceUtils(INetworkManager networkManager, ConfigurationManager configurationManager)
{
    private ApplicationConfiguration Configuration => configurationManager.applicationConfiguration;

    public Dictionary<string, string> GenerateHeaders() => new()
    {
        ["Content-Type"] = "application/json",
        ["Accept"] = "application/json",
        ["x-api-key"] = Configuration.CustomValue("searchkey") ?? "",
        ["CACHE-CONTROL"] = "no-cache",
    };

    /// <param name="quorletServiceApi">Follows the service's address as it stands; it may be empty.</param>
    /// <returns>The answer's body.</returns>
    public async Promise<string> GetResultsFromQuorletService(JObject data, string? quorletServiceApi)
    {
        var address = WebAddress.Parse(Configuration.Endpoint("quorletservice") + quorletServiceApi);
        return (await networkManager.HTTPService.Post(address, data.ToString(), headers: GenerateHeaders())).Text;
    }
}
