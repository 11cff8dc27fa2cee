/*
 * Reads one entry of a zip archive into memory and answers with status 200; a malformed address or
 * a missing entry throws instead.
 */
using System.IO.Compression;
using Engine.Files;

namespace Engine.Web;

/// <summary>Answers for entries of archives: "jar:file:///folder/package.zip!/entry".</summary>
internal static class ArchiveEntries
{
    private const string Scheme = "jar:";

    public static bool IsArchiveUrl(string url) => url.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase);

    public static async Task<WebAnswer> Read(WebCall call)
    {
        // The last separator counts, so an earlier "!/" stays part of the archive's path.
        var split = call.Url.LastIndexOf("!/", StringComparison.Ordinal);
        if (split < 0)
            throw new UriFormatException($"An archive's address needs \"!/\" between archive and entry: {call.Url}");

        var path = call.Url[(split + 2)..];
        await using var archive = await ZipFile.OpenReadAsync(FileUrl.ToPath(call.Url[Scheme.Length..split]));
        // The name is tried as written first, then unescaped, so "a%20b" also finds "a b".
        var entry = archive.GetEntry(path) ?? archive.GetEntry(Uri.UnescapeDataString(path))
            ?? throw new FileNotFoundException($"The archive has no entry '{path}'.");

        var content = new MemoryStream((int)entry.Length);
        await using (var packed = await entry.OpenAsync())
            await packed.CopyToAsync(content);
        // Copying leaves the stream at its end; without this a reader would get nothing.
        content.Position = 0;
        return new WebAnswer(200, content);
    }
}
