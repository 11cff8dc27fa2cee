using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Web;

namespace StandIns.Services.Server;

/// <summary>Answers for documents that clients keep a copy of.</summary>
public static class Documents
{
    /// <summary>The document with its "Last-Modified", or 304 when the client's copy is as new.</summary>
    public static WebAnswer Document(this ServiceServer server, ServiceRequest request, object document)
    {
        var text = JsonSerializer.Serialize(document);
        var modified = LastModified(server, request.Call.Url, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text))));
        var isKnown = DateTimeOffset.TryParseExact(request.Call.Headers["If-Modified-Since"], "R", CultureInfo.InvariantCulture, DateTimeStyles.None, out var since)
            && since >= modified;
        return (isKnown ? new WebAnswer(304) : new WebAnswer(200, text)).With("Last-Modified", modified.ToString("R", CultureInfo.InvariantCulture));
    }

    /// <summary>The header knows only whole seconds, so each edition is at least one later than the last.</summary>
    private static DateTimeOffset LastModified(ServiceServer server, string address, string hash)
    {
        if (server.State.Read<DocumentEditions>().GetValueOrDefault(address) is { } known && known.Hash == hash)
            return DateTimeOffset.FromUnixTimeSeconds(known.Second);

        var now = (long)(server.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        var edition = server.State.Change((DocumentEditions editions) =>
            editions[address] = new Edition(hash, Math.Max(now, editions.GetValueOrDefault(address)?.Second + 1 ?? 0)));
        return DateTimeOffset.FromUnixTimeSeconds(edition.Second);
    }

    private sealed record Edition(string Hash, long Second);

    private sealed class DocumentEditions : Dictionary<string, Edition>;
}
