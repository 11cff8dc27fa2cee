using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;
using Kivo.Logger;

namespace Kivo.Core.Network;

/// <summary>What requests do to get past the gate in front of the hosts that aren't in production.</summary>
/// <param name="keys">Each host's signature.</param>
/// <param name="webHosts">Those whose "go" and locale addresses redirect, which has to be resolved before the request.</param>
public sealed partial class DeveloperAccess(IReadOnlyDictionary<string, string> keys, IReadOnlyList<string> webHosts)
{
    public const string Header = "X-KIVO-EdgeAuth";

    private const int PatienceInMilliseconds = 10_000;

    private static readonly ILog Logger = LogManager.GetLogger<DeveloperAccess>();

    /// <summary>Opens a secure connection to a host. It goes past the engine, so a test puts its own here.</summary>
    public Func<string, Stream> Connect { get; set; } = ConnectSecurely;

    public string? SignatureFor(Uri address)
    {
        if (!address.IsSecure() || !keys.TryGetValue(address.Host, out var signature))
            return null;

        Logger.Info("sending ostrel for " + address.Host);
        return signature;
    }

    /// <summary>The request as it is to be sent. For a web host's address this asks that host, and waits for it.</summary>
    public HTTPRequestConfig Resolve(HTTPRequestConfig request)
    {
        var address = request.Uri;
        if (keys.Count == 0 || !address.IsSecure() || !webHosts.Contains(address.Host) || !RedirectingPath().IsMatch(address.AbsolutePath))
            return request;

        var location = Ask(address).Split("\r\n").LastOrDefault(line => line.StartsWith("Location:", StringComparison.Ordinal) && line.Contains("https:"));
        return location is null ? request : Redirects.SendOn(request, WebAddress.Parse(location[location.IndexOf("https:", StringComparison.Ordinal)..]), request.Params);
    }

    private static Stream ConnectSecurely(string host)
    {
        var client = new TcpClient(host, 443) { ReceiveTimeout = PatienceInMilliseconds, SendTimeout = PatienceInMilliseconds };
        var stream = new SslStream(client.GetStream());
        try
        {
            stream.AuthenticateAsClient(host);
            return stream;
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    [GeneratedRegex("^/(go|[a-z]{2}-[a-z]{2})", RegexOptions.IgnoreCase)]
    private static partial Regex RedirectingPath();

    private string Ask(Uri address)
    {
        var signed = SignatureFor(address) is { } signature ? $"{Header}: {signature}\r\n" : "";
        using var connection = Connect(address.Host);
        connection.Write(Encoding.ASCII.GetBytes($"GET {address.AbsoluteUri} HTTP/1.1\r\nHost: {address.Host}\r\nUser-Agent: Engine/OSTREL\r\n{signed}Connection: close\r\n\r\n"));
        return new StreamReader(connection, Encoding.ASCII).ReadToEnd();
    }
}
