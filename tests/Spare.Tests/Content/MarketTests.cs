using Halix;
using Pivra.Tests;

namespace Spare.Tests.Content;

public sealed class MarketTests : WholeAppTest
{
    [Theory]
    [InlineData("en-US", true)]
    [InlineData("nb-NO", false)]
    public void An_offer_shows_only_in_its_markets(string market, bool shows)
    {
        Whole.ToLobby();
        var offer = World.CreateObject("Offer").AddComponent<EnableForMarkets>(made => made.marketsToEnableFor = [market]).Object;
        Assert.Equal(shows, offer.ActiveSelf);
    }
}
