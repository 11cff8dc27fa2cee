using Kivo.Gallery;
using Pivra.Tests.Services.Social;
using StandIns.Services;

namespace Spare.Tests.Services;

public sealed class GalleryTagTests() : ClientTest(Hosts.Gallery)
{
    [Fact]
    public void TheAppsTagsAreThoseOfTheCatalogue()
    {
        var (tags, addresses) = (Root.resourcesManager.GalleryTags, Root.resourcesManager.CoreConfiguration.Addresses);
        var hits = Await(GalleryServiceHelper.GetTagsList(Http, Root.configurationManager.applicationConfiguration, addresses)).SelectTokens("hits.hits[*]._source").ToList();

        Assert.Equal((string?)hits[1]["invariantId"], tags.GetGuidByTag((string)hits[1]["title"]!));
        Assert.Equal([null, (string?)hits[0]["invariantId"], null, null], [tags.GetGuidByIndex(-1), tags.GetGuidByIndex(0), tags.GetGuidByIndex(hits.Count), tags.GetGuidByTag("robots")]);
    }
}
