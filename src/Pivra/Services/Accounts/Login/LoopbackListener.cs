using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kivo.Accounts;

/// <summary>Takes the browser's reply, on a thread of its own, and answers it with a last page.</summary>
internal sealed class LoopbackListener : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly Thread thread;

    /// <summary>It listens before it returns, so no browser can be too quick for it.</summary>
    /// <param name="awaitsLogin">Only a request with a code or an error ends the waiting. Browsers ask for other things too, such as an icon.</param>
    public LoopbackListener(string address, Uri homePage, bool awaitsLogin)
    {
        listener.Prefixes.Add(address + "/");
        listener.Start();
        thread = new Thread(() => Listen(homePage, awaitsLogin)) { IsBackground = true, Name = "Login listener" };
        thread.Start();
    }

    public bool HasEnded => !thread.IsAlive;

    /// <summary>The request's body, to be read once it has ended. Null when none came.</summary>
    public string? Reply { get; private set; }

    /// <summary>The address of the first port on which nothing answers.</summary>
    public static string FirstFree(IEnumerable<int> ports) =>
        ports.Where(port => !IsInUse(port)).Select(port => $"http://127.0.0.1:{port}").FirstOrDefault() ?? throw new KivoIDAuthenticationException("All supported ports in use");

    public static bool IsInUse(int port)
    {
        try
        {
            using var probe = new TcpClient(AddressFamily.InterNetwork);
            probe.Connect(IPAddress.Loopback, port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    public void Dispose() => listener.Close();

    private static byte[] LastPage(Uri home, bool isAuthorized) => Encoding.UTF8.GetBytes($$"""
        <!DOCTYPE html>
        <html>
        <head><meta charset="utf-8"><script>setTimeout(function () { location.href = "{{System.Web.HttpUtility.JavaScriptStringEncode(home.AbsoluteUri)}}"; }, 5000);</script></head>
        <body><h1>{{(isAuthorized ? "User now authorized" : "Nobody has logged in")}}</h1><b>You may now close this window.</b><br>Will redirect to {{WebUtility.HtmlEncode(home.Host)}} in 5 seconds...</body>
        </html>
        """);

    private static bool Names(string reply, string key) => reply.Split('&').Any(piece => piece.StartsWith(key + '=', StringComparison.Ordinal));

    private void Listen(Uri homePage, bool awaitsLogin)
    {
        try
        {
            while (Reply is null)
                TryAnswer(listener.GetContext(), homePage, awaitsLogin);
        }
        catch (Exception error) when (error is HttpListenerException or InvalidOperationException)
        {
            // It was closed. The main thread learns of it by the missing reply.
        }
    }

    private void TryAnswer(HttpListenerContext call, Uri homePage, bool awaitsLogin)
    {
        try
        {
            Answer(call, homePage, awaitsLogin);
        }
        catch (Exception error) when (error is HttpListenerException or IOException or InvalidOperationException)
        {
            // The connection has broken. The browser may come again.
        }
    }

    private void Answer(HttpListenerContext call, Uri homePage, bool awaitsLogin)
    {
        using var body = new MemoryStream();
        call.Request.InputStream.CopyTo(body);
        if (body.Length < call.Request.ContentLength64)
            throw new EndOfStreamException("Only a part of the request has come.");

        var text = Encoding.UTF8.GetString(body.ToArray());
        if (awaitsLogin && !Names(text, "code") && !Names(text, "error"))
        {
            call.Response.StatusCode = (int)HttpStatusCode.NotFound;
            call.Response.Close();
            return;
        }

        Reply = text;
        var page = LastPage(homePage, isAuthorized: !Names(text, "error"));
        (call.Response.ContentType, call.Response.ContentLength64) = ("text/html; charset=utf-8", page.Length);
        call.Response.Close(page, willBlock: true);
    }
}
