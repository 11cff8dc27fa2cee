using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using Engine.Clocks;
using Engine.Web;

namespace Engine.Tests.Web;

public sealed class NetworkTests
{
    [Fact]
    public async Task A_request_goes_over_the_wire_as_the_caller_made_it()
    {
        using var server = Listen(out var address);
        var received = Task.Run(() => Answer(server));

        var web = new WebAccess(new BackgroundWork(new SystemClockSource())) { UserAgent = "Tests/1.0" };
        var request = web.Request("CREATE", address + "a%20b?c=d");
        request.Headers["X-First"] = "1";
        request.Headers["Content-Type"] = "text/odd";
        request.Body = "ü"u8.ToArray();
        request.Send();
        while (!request.IsDone)
            Thread.Sleep(1);

        Assert.Equal("CREATE /a%20b?c=d 1 text/odd Tests/1.0 ü", await received);
        Assert.Equal((503, "503 Service Unavailable", "closed", "yes"), (request.Status, request.Error, request.Text, request.AnswerHeaders["x-CLOSED"]));
    }

    [Fact]
    public async Task A_long_body_arrives_whole_and_is_counted_before_the_answer_comes()
    {
        using var server = Listen(out var address);
        using var request = new WebAccess(new BackgroundWork(new SystemClockSource())).Request("POST", address);
        request.Body = new byte[100_001];
        new Random(1).NextBytes(request.Body);
        request.Send();

        var arrived = new MemoryStream();
        (await server.GetContextAsync()).Request.InputStream.CopyTo(arrived);

        Assert.Equal(request.Body, arrived.ToArray());
        Assert.True(SpinWait.SpinUntil(() => request.BytesSent == request.Body.Length, TimeSpan.FromSeconds(10)));
        Assert.False(request.IsDone);
    }

    private static string Answer(HttpListener server)
    {
        var context = server.GetContext();
        var call = context.Request;
        var seen = $"{call.HttpMethod} {call.RawUrl} {call.Headers["X-First"]} {call.ContentType} {call.UserAgent} {new StreamReader(call.InputStream).ReadToEnd()}";
        context.Response.StatusCode = 503;
        context.Response.Headers["X-Closed"] = "yes";
        context.Response.Headers["Content-Encoding"] = "gzip";
        using (var packing = new GZipStream(context.Response.OutputStream, CompressionLevel.Fastest))
            packing.Write("closed"u8);
        context.Response.Close();
        return seen;
    }

    private static HttpListener Listen(out string address)
    {
        using var finder = new TcpListener(IPAddress.Loopback, 0);
        finder.Start();
        address = $"http://127.0.0.1:{((IPEndPoint)finder.LocalEndpoint).Port}/";
        finder.Stop();
        var server = new HttpListener { Prefixes = { address } };
        server.Start();
        return server;
    }
}
