using System.Text.Json.Nodes;
using Engine.Files;
using Engine.Web;
using StandIns.Services.Server;

namespace StandIns.Services.Core;

/// <summary>The content service and its media player. In every language they offer the films that the tool has made for them.</summary>
internal static class PromotedVideos
{
    private const string Files = Hosts.Content + "films/";

    private static string Folder => Path.Combine(Folders.Shipped("simulated"), "videos");

    private static IEnumerable<string> Names => Directory.EnumerateFiles(Folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public static void Serve(ServiceServer server)
    {
        server.On("GET", Hosts.Content + "api/v1/contentpromotion/video/{bundle}/{platform}/{system}", List);
        server.On("GET", Hosts.Content + "{culture}/mediaplayer/v2", Describe);
        server.On("GET", Files + "{name}/movie.mp4", request => Send(request, ".mp4", "video/mp4"));
        server.On("GET", Files + "{name}/thumbnail.jpg", request => Send(request, ".jpg", "image/jpeg"));
    }

    private static WebAnswer List(ServiceRequest request)
    {
        request.Parameter("languageVersion");
        var items = Names.Select(name => new { ItemType = "video", Id = IdOf(name), Title = Record(name)["Title"], ThumbnailUri = ThumbnailOf(name) });
        return Answers.Json(new { TopPromotedItems = items, PromotionLists = Array.Empty<object>() });
    }

    /// <summary>It is asked for the id, "_" and a culture.</summary>
    private static WebAnswer Describe(ServiceRequest request)
    {
        var asked = request.Parameter("videoId");
        var name = Known(name => asked.StartsWith(IdOf(name) + "_", StringComparison.Ordinal));
        var format = new { Url = $"{Files}{name}/movie.mp4", Quality = "Medium", Format = "Mp4" };
        return Answers.Json(new { Video = Record(name), VideoFormats = new[] { format } });
    }

    private static WebAnswer Send(ServiceRequest request, string extension, string mediaType) =>
        new WebAnswer(200, File.OpenRead(Path.Combine(Folder, Known(name => name == request.Step("name")) + extension))).With("Content-Type", mediaType);

    private static string Known(Func<string, bool> isMeant) => Names.FirstOrDefault(isMeant) ?? throw new Refusal(404, "There is no such video.");

    private static string IdOf(string name) => "{" + name + "}";

    private static string ThumbnailOf(string name) => $"{Files}{name}/thumbnail.jpg";

    private static JsonNode Record(string name)
    {
        var video = JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, name + ".json")))!["Video"]!;
        (video["Id"], video["ImageLargeProcessed"]) = (IdOf(name), ThumbnailOf(name));
        return video;
    }
}
