using Kivo.Core.Network;
using Kivo.Core.VideoService;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class UserVideoTests() : ClientTest(Hosts.Videos)
{
    private IKivoVideoService Videos => Root.videoService;

    private string FilePath => Path.Combine(World.Folders.TemporaryCache, "video");

    [Fact]
    public void AVideoIsPublishedInFiveCallsReadBackAndDeleted()
    {
        var (id, address) = Publish("Dance");
        var video = Await(Videos.GetSpecificVideo(id!))!;
        var file = Await(Http.Get(new Uri(video.VideoClips![0].VideoUrls![0].VideoUrl!))).Text;
        Await(Videos.DeleteVideo(id!));

        Assert.Empty(Await(Videos.GetMyVideos(1, 5))!.Videos!);
        Assert.Equal(("Dance", "Look!", VideoStatus.Approved, "Ada", "frames"), (video.Title, video.Description, video.VideoStatus, video.DisplayName, file));
        Assert.Null(Calls(address!).Single().Headers["Authorization"]);
        Assert.Equal(
            [
                """POST api/v1/videos/initialize {"Experiences":["Pivra"],"SystemTags":["a","b&c"],"Culture":"en-US"}""",
                $$"""POST api/v1/videos/{{id}}/title {"Text":"Dance"}""",
                $$"""POST api/v1/videos/{{id}}/description {"Text":"Look!"}""",
                $"POST api/v1/videos/{id}/finalize",
                $"GET api/v1/videos/{id}",
                $"DELETE api/v1/videos/{id}",
                "GET api/v1/videos/my?page=1&pageSize=5",
            ],
            Asked.Where(line => line.Contains(" api/")));
    }

    [Fact]
    public void ListsComePageByPage()
    {
        Publish("Old");
        Publish("New");

        var first = Await(Videos.GetPublicVideos(["a", "b&c"], [], "en-US", OrderOption.CreatedDate, OrderDirection.Descending, 1, 1))!;
        Assert.Equal("GET api/v1/videos/?systemTab=%3Ca%3E%3Cb%26c%3E&experience=&culture=en-US&orderBy=CreatedDate&orderDirection=Descending&page=1&pageSize=1", Asked.Last());
        var second = Await(Videos.GetPublicVideosPage(first.NextPageUrl!))!;
        var mine = Await(Videos.GetMyVideosPage(Await(Videos.GetMyVideos(1, 1))!.NextPageUrl!))!;

        Assert.Equal(("New", "Old", null, "New"), (first.Videos!.Single().Title, second.Videos!.Single().Title, second.NextPageUrl, mine.Videos!.Single().Title));
    }

    [Fact]
    [MayLog("KivoVideoService")]
    public void AFailureGivesNoValueOrIsRejectedWhereThereIsNone()
    {
        File.WriteAllText(FilePath, "frames");
        Break();

        Assert.Null(Await(Videos.SetVideoTitle("a/b", "")));
        Assert.StartsWith("POST api/v1/videos/a%2Fb/title", Asked.Single());
        Rejection<CoreNetworkException>(Videos.UploadVideo(Hosts.Videos + "uploads/1", FilePath));
        Rejection<CoreNetworkException>(Videos.DeleteVideo("1"));
        Assert.Equal("You must provide a video upload url", Videos.UploadVideo("", "no such file").Error!.Message);
        Assert.Equal("You must provide the file path for the video you want to upload", Videos.UploadVideo(Hosts.Videos, null).Error!.Message);
        AssertLogged("Set Video Title exception : 500");
        AssertLogged("Delete Video exception : 500");
    }

    private VideoInfoResponse Publish(string title)
    {
        File.WriteAllText(FilePath, "frames");
        var begun = Await(Videos.InitializeVideoUpload(["Pivra"], ["a", "b&c"], "en-US"))!;
        Await(Videos.UploadVideo(begun.UploadUrl, FilePath));
        Await(Videos.SetVideoTitle(begun.Id!, title));
        Await(Videos.SetVideoDescription(begun.Id!, "Look!"));
        Await(Videos.FinalizeVideoUpload(begun.Id!));
        return begun;
    }
}
