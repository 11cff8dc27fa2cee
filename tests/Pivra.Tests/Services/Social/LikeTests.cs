using System.Globalization;
using Kivo.Like;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class LikeTests() : ClientTest(Hosts.Likes)
{
    private ILikeService Likes => Root.likeService;

    [Fact]
    public void ALikeIsCountedUntilItIsTakenBack()
    {
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        Assert.Null(Await(Likes.WasItemLikedByUser("a/b")));
        var now = World.Clock.Now.ToString("MM'/'dd'/'yyyy HH':'mm':'ss");
        Await(Likes.LikeItem("a/b", like: true));
        var liked = Await(Likes.WasItemLikedByUser("a/b"))!;
        var unliked = Await(Likes.LikeItem("a/b", like: false))!;

        Assert.Equal(
            ["GET api/v4/likes/a%2Fb.json", $$"""POST api/v4/likes {"TargetObjectType":"Unknown","Id":"a/b","Type":"Like","UserId":"{{Ada.Id}}","Created":"{{now}}"}"""],
            Asked.Take(2));
        Assert.Equal(("Like", 1u, "a/b", "Unlike", 0u), (liked.TypeOfAction, liked.LikesCount, liked.ClientObjectId, unliked.TypeOfAction, unliked.LikesCount));
    }

    [Theory]
    [InlineData(201, """{"Created": "02/03/2001 04:05:06", "LikesCount": "7"}""", 7u)]
    [InlineData(202, """{"Created": "02/03/2001 04:05:06", "LikesCount": "7"}""", null)]
    [InlineData(200, """{"Created": "02/03/2001 04:05:06", "LikesCount": -1}""", null)]
    [InlineData(200, """{"LikesCount": 7}""", null)]
    [InlineData(500, "", null)]
    public void OnlyASoundAnswerGivesALike(int status, string body, uint? count) => Assert.Equal(count, Answered(status, body, () => Likes.LikeItem("1", like: true))?.LikesCount);
}
