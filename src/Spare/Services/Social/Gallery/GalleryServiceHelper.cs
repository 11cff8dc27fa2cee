/*
 * Posts one fixed query to the tag search service and returns its whole answer as JSON, leaving
 * the hits for the caller to unpack.
 */
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Social;
using Newtonsoft.Json.Linq;

namespace Kivo.Gallery;

public static class GalleryServiceHelper
{
    /// <summary>
    /// Keeps tags whose language is en-US, asks for two fields of each, and gets 5000 hits at most.
    /// </summary>
    private const string Query = """{"query":{"bool":{"filter":[{"term":{"language":"en-US"}}]}},"_source":["invariantId","title"],"size":5000}""";

    /// <summary>All tags of the catalogue, as the search service's hits.</summary>
    public static async Promise<JObject> GetTagsList(IHTTPService http, ApplicationConfiguration configuration, ServiceAddresses addresses) =>
        await http.Post(WebAddress.Parse(addresses.TagSearch + "/api/v3/tag/_search"), Query, headers: RequestHeaders.Search(configuration.GetFriendsList().SearchKey)).Read<JObject>();
}
