using System.IO.Compression;
using Engine.Clocks;
using Engine.Files;
using Engine.Web;

namespace Engine.Tests.Web;

public sealed class WebRequestTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly SteppedClockSource clock = new();
    private readonly BackgroundWork work;
    private readonly WebAccess web;

    public WebRequestTests()
    {
        work = new BackgroundWork(clock);
        web = new WebAccess(work);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Requests_end_while_the_main_thread_sleeps()
    {
        web.StandInFor("kit.test", call => Task.FromResult(new WebAnswer(200, call.Uri.AbsolutePath)));

        var requests = new[] { web.Get("http://kit.test/a").Send(), web.Get(FileUrl.Of(folder.Write("b", "/b"))).Send() };
        while (!Array.TrueForAll(requests, request => request.IsDone))
            Thread.Sleep(1);

        Assert.Equal(["/a", "/b"], requests.Select(request => request.Text));
    }

    [Theory]
    [InlineData("My cat.txt")]
    [InlineData("50% #1?.txt")]
    [InlineData("Käse %20.txt")]
    public void A_file_is_found_by_its_plain_path_and_by_its_escaped_address(string name)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows() && name.Contains('?'), "Windows refuses such a name.");
        var path = folder.Write(name, "\ufefffound");

        Assert.Equal("found", Get("file://" + path).Text);
        Assert.Equal("found", Get(FileUrl.Of(path)).Text);
        Assert.Equal("found", Get(new Uri(new Uri(FileUrl.OfFolder(folder.Path)), Uri.EscapeDataString(name)).AbsoluteUri).Text);
    }

    [Fact]
    public void Entries_of_an_archive_have_addresses()
    {
        folder.Write("in/assets/a b.txt", "packed");
        var archive = Path.Combine(folder.Path, "my app!.zip");
        ZipFile.CreateFromDirectory(Path.Combine(folder.Path, "in"), archive);

        Assert.Equal("packed", Get($"jar:{FileUrl.Of(archive)}!/assets/a%20b.txt").Text);
        Assert.Equal("packed", Get($"jar:file://{archive}!/assets/a b.txt").Text);
        Assert.Contains("assets/none", Get($"jar:file://{archive}!/assets/none").Error);
    }

    [Theory]
    [InlineData("file:///there/is/none.txt")]
    [InlineData("jar:file:///there/is/none.zip")]
    [InlineData("http://nobody.test/")]
    [InlineData("no address")]
    [InlineData("http://kit.test/broken")]
    public void Without_an_answer_the_status_is_0_and_an_error_says_why(string url)
    {
        web.StandInFor("kit.test", _ => throw new IOException("Cable cut"));

        var request = Get(url);

        Assert.Equal(0, request.Status);
        Assert.NotEmpty(request.Error!);
        Assert.Empty(request.Bytes);
    }

    [Theory]
    [InlineData("POST", 302, "https://other.test/", "GET https://other.test/ body: auth:")]
    [InlineData("POST", 307, "/next", "POST https://kit.test/next body:x auth:me")]
    [InlineData("PUT", 302, "/next", "PUT https://kit.test/next body:x auth:me")]
    [InlineData("GET", 302, "file:///etc/hostname", "")]
    [InlineData("GET", 302, "http://kit.test/next", "")]
    public void Redirects_are_followed_but_give_nothing_away(string verb, int status, string location, string seen)
    {
        web.StandInFor("kit.test", call => Task.FromResult(call.Uri.AbsolutePath == "/"
            ? new WebAnswer(status) { Headers = { ["LOCATION"] = location } }
            : Echo(call)));
        web.StandInFor("other.test", call => Task.FromResult(Echo(call)));

        var request = web.Request(verb, "https://kit.test/");
        request.Headers["authorization"] = "me";
        request.Body = "x"u8.ToArray();
        request.Send();
        work.Settle();

        Assert.Equal(seen, request.Text);
        Assert.Equal(seen == "" ? status : 200, request.Status);
    }

    [Fact]
    public void An_unfollowed_redirect_is_an_answer_like_any_other()
    {
        web.StandInFor("kit.test", _ => Task.FromResult(new WebAnswer(302) { Headers = { ["Location"] = "/next" } }));

        var request = web.Get("http://kit.test/");
        request.FollowsRedirects = false;
        request.Send();
        work.Settle();

        Assert.Equal("/next", request.AnswerHeaders["LOCATION"]);
        Assert.Null(request.Error);
    }

    [Fact]
    public void A_delayed_answer_comes_with_the_time_of_the_world()
    {
        web.StandInFor("kit.test", async call =>
        {
            await call.Delay(TimeSpan.FromSeconds(2));
            return new WebAnswer(404, "late");
        });

        var request = web.Get("http://kit.test/").Send();
        clock.Advance(TimeSpan.FromSeconds(1.9));
        work.Settle();
        Assert.False(request.IsDone);

        clock.Advance(TimeSpan.FromSeconds(0.1));
        work.Settle();
        Assert.Equal("late", request.Text);
        Assert.Equal("404 Not Found", request.Error);
    }

    [Fact]
    public void An_aborted_request_is_done_at_once_and_holds_up_no_step()
    {
        var calls = 0;
        web.StandInFor("kit.test", async call =>
        {
            calls++;
            await call.Delay(Timeout.InfiniteTimeSpan);
            return new WebAnswer(200);
        });

        var sent = Get("http://kit.test/");
        sent.Abort();
        var unsent = web.Get("http://kit.test/");
        unsent.Abort();
        unsent.Send();
        work.Settle();

        Assert.All([sent, unsent], request => Assert.True(request is { IsDone: true, Status: 0, Error.Length: > 0 }));
        Assert.Equal(1, calls);
    }

    private static WebAnswer Echo(WebCall call) =>
        new(200, $"{call.Verb} {call.Url} body:{call.BodyText} auth:{call.Headers["Authorization"]}");

    private WebRequest Get(string url)
    {
        var request = web.Get(url).Send();
        work.Settle();
        return request;
    }
}
