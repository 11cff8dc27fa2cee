using Engine.Json;
using Tovmark.Kivo.CoreSDK;

namespace Spare.Tests.Content;

public sealed class ApplicationItemTests
{
    [Fact]
    public void A_platforms_own_trailer_wins_over_the_one_for_all()
    {
        var app = EngineJson.FromJson<ApplicationItem>("""
            {"_source": {"trailers": [{"invariantId": "any"}], "platforms": [{"name": "Android Phone", "trailers": [{"invariantId": "own"}]}]}}
            """)!;
        Assert.Equal(("own", "any", ""), (app.GetTrailerId("androidphone"), app.GetTrailerId("androidtablet"), new ApplicationItem().GetTrailerId("androidphone")));
    }
}
