using System.Globalization;
using Engine.Drawing;
using Kivo.Gallery;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Social;

public sealed class GalleryTests() : ClientTest(Hosts.Gallery)
{
    private IGalleryService Gallery => Root.galleryService;

    private IEnumerable<string> Steps => Calls(Hosts.Gallery).Select(call => call.Uri.Segments[^1]);

    [Fact]
    public void APictureGoesUpStepByStepAndIsReadBack()
    {
        Assert.True(Upload("Purr", "cats", "It wags."));
        Assert.Equal(["albums", "title", "catalog-tag", "description", "image", "finish"], Steps);
        Assert.Equal("""POST api/v1/albums {"Culture":"en-US","Experiences":["Pivra"],"SystemTags":["pivra"],"ContextUrl":""}""", Asked.First());

        var album = Await(Gallery.GetAlbum(Await(Gallery.GetAlbumList())!.Single().Id!, includePreModerated: false))!;
        var size = album.Images.Single().Urls.Single();
        Assert.Equal(("Purr", "Ada", "cats", 3, 2), (album.Title, album.DisplayName, album.CatalogTags.Single(), size.Width, size.Height));
        Assert.Equal(3, Await(Root.SpriteCache.GetCachedSprite(size.Url!))!.Texture.Width);
    }

    [Theory]
    [InlineData("/albums", 1)]
    [InlineData("/title", 2)]
    [InlineData("/image", 3)]
    [InlineData("/finish", 4)]
    public void TheChainSkipsWhatIsEmptyAndEndsAtItsFirstFailure(string failing, int requests)
    {
        Server.Faults.Add(failing, Fault.Status(500));

        Assert.False(Upload("", "", null));
        Assert.Equal(new[] { "albums", "title", "image", "finish" }.Take(requests), Steps);
    }

    [Fact]
    public void PicturesAreFoundByTagAndDateInAnyCulturePageByPage()
    {
        for (var number = 0; number < 12; number++)
            Upload($"{number}", number == 0 ? "other" : "a&b", "About");
        CultureInfo.CurrentCulture = new CultureInfo("th-TH");

        var first = Await(Gallery.GetPictures("a&b", new DateTime(2001, 2, 3, 4, 5, 6), new DateTime(2999, 1, 1)))!;
        Assert.Equal(
            "GET api/v1/albums?request.catalogTags=a%26b&request.dateFrom=2001-02-03%2004%3A05%3A06&request.dateTo=2999-01-01%2000%3A00%3A00&request.statuses=Approved", Asked.Last());
        var last = Await(Gallery.GetPicturesNextUrl(first.NextPage!))!.Items!.Single();

        Assert.Equal((11, 2), (first.Total, first.TotalPages));
        Assert.Equal(("11", "About", 3), (last.Title, last.Description, last.Images![0].ImageUrls!.Original!.Size!.Width));
    }

    [Fact]
    public void AnAlbumKeepsItsSizesInOrderAndItsOtherFiles()
    {
        var album = Answered(200, """
            {"Id": "1", "Created": "02/03/2001 04:05:06", "Tags": ["x", "y"],
             "Images": [{"ImageId": "i", "ImageUrls": {"Small": {"Url": "s"}, "Large": {"Url": "l", "Size": {"Width": 4, "Height": 3}}}}],
             "Contents": [{"ContentId": "c", "ContentUrl": "u", "SourceContentType": "text/xml"}]}
            """, () => Gallery.GetAlbum("a/b", includePreModerated: true))!;

        Assert.Equal("GET api/v1/albums/a%2Fb", Asked.Single());
        Assert.Equal([new("Small", -1, -1, "s"), new("Large", 4, 3, "l")], album.Images.Single().Urls);
        Assert.Equal((new DateTime(2001, 2, 3, 4, 5, 6), "y", "u"), (album.CreationData, album.Tags[1], album.Contents.Single().Url));
    }

    [Fact]
    [MayLog("GalleryService")]
    public void AnEmptySuccessIsAnEmptyListAndAFailureGivesNothing()
    {
        Assert.Empty(Answered(204, "", Gallery.GetAlbumList)!);
        Break();

        Assert.Null(Await(Gallery.GetAlbumList()));
        Assert.Null(Await(Gallery.GetAlbum("1", false)));
        Assert.Null(Await(Gallery.GetPictures("", default, default)));
        AssertLogged("GetAlbumList exception : 500");
    }

    private bool Upload(string name, string tag, string? description)
    {
        var told = new List<bool>();
        Gallery.UploadPicture(name, tag, description, new PixelTexture(3, 2).ToPng(), told.Add);
        World.StepUntil(() => told.Count > 0);
        return Assert.Single(told);
    }
}
