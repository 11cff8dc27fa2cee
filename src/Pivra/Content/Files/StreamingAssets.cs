/*
 * Reads files by URI as bytes and turns these into text, textures, sprites or objects from JSON.
 * Each kind has a blocking form and one with a callback, and both build on the same two steps:
 * Send checks the address and starts the request, BytesOf takes the result or throws. The callback
 * forms run as routines on the world's runner.
 */
using System.Collections;
using Newtonsoft.Json;
using Pivra;
using Programming;

namespace Halix;

/// <summary>Reads single files that ship with the app. The plain forms block until the file is read: keep them for small ones.</summary>
public static class StreamingAssets
{
    /// <summary>
    /// A texture 30 pixels wide becomes a sprite 10 units wide.
    /// </summary>
    private const float PixelsPerUnit = 3;

    public static Uri GetBaseUri() => new(App.World.Folders.StreamingAssetsUrl);

    /// <summary>
    /// Follows the rules of Uri: the base must end in a slash, or its last segment is replaced, and
    /// a relative path that starts with a slash drops the base's folders.
    /// </summary>
    public static Uri GetUri(string relativePath) => new(GetBaseUri(), relativePath);

    /// <exception cref="FormatException">The path has no extension.</exception>
    /// <exception cref="IOException">The file can't be read.</exception>
    public static byte[] GetFileBytes(Uri uri)
    {
        using var request = Send(uri);
        UrlUtil.Wait(request);
        return BytesOf(request);
    }

    public static string GetText(Uri uri) => ToText(GetFileBytes(uri));

    public static Texture GetTexture2D(Uri uri) => ToTexture(GetFileBytes(uri));

    public static Sprite GetSprite(Uri uri) => ToSprite(GetTexture2D(uri));

    /// <summary>
    /// The extension is checked before anything is read. The result is null if the JSON is "null"
    /// or the text is empty.
    /// </summary>
    public static T? DeserializeJson<T>(Uri uri) => JsonConvert.DeserializeObject<T>(GetText(RequireJson(uri)));

    /// <summary>
    /// Send runs right here, so a bad address throws at the caller. A failed read throws later,
    /// inside the routine, and onComplete isn't called then.
    /// </summary>
    public static void GetFileBytesAsync(Uri uri, Action<byte[]> onComplete) => App.World.Runner.StartRoutine(Await(Send(uri), onComplete));

    public static void GetTextAsync(Uri uri, Action<string> onComplete) => GetFileBytesAsync(uri, bytes => onComplete(ToText(bytes)));

    public static void GetTexture2DAsync(Uri uri, Action<Texture> onComplete) => GetFileBytesAsync(uri, bytes => onComplete(ToTexture(bytes)));

    public static void GetSpriteAsync(Uri uri, Action<Sprite> onComplete) => GetTexture2DAsync(uri, texture => onComplete(ToSprite(texture)));

    public static void DeserializeJsonAsync<T>(Uri uri, Action<T?> onComplete) =>
        GetTextAsync(RequireJson(uri), text => onComplete(JsonConvert.DeserializeObject<T>(text)));

    public static List<Uri> GetDirectories(Uri directory)
    {
        var path = directory.AbsolutePath;
        // "/a/b.txt" fails here and "/a/b" at the next check. "/a/b.c/" passes both, since only
        // what follows the last slash counts as having an extension.
        if (Path.HasExtension(path))
            throw new FormatException("Expected a directory path. Receive path with extension. path: " + path);
        if (!path.EndsWith('/'))
            throw new FormatException("Expected a directory path ending with a forward directory separator. Received: " + path);
        return UrlUtil.ListDirectories(directory);
    }

    private static WebRequest Send(Uri uri) => Path.HasExtension(uri.AbsolutePath)
        ? App.World.Web.Get(uri.AbsoluteUri).Send()
        : throw new FormatException("Expected path with extension. Received path without extension. path: " + uri.AbsolutePath);

    private static IEnumerator Await(WebRequest request, Action<byte[]> onComplete)
    {
        yield return request;
        onComplete(BytesOf(request));
    }

    private static byte[] BytesOf(WebRequest request) =>
        request.Error is null ? request.Bytes : throw new IOException($"Expected to read binary file: {request.Url}, with error: {request.Error}");

    /// <summary>
    /// Case-sensitive, so ".JSON" is refused. A path without an extension is refused too, and the
    /// message then ends in nothing.
    /// </summary>
    private static Uri RequireJson(Uri uri) => Path.GetExtension(uri.AbsolutePath) is not ".json" and var extension
        ? throw new FormatException("Expected extension '.json'. Received: " + extension)
        : uri;

    /// <summary>
    /// Reads UTF-8 unless a byte order mark says otherwise. The mark itself is dropped, so it
    /// doesn't get into the JSON parser.
    /// </summary>
    private static string ToText(byte[] bytes) => new StreamReader(new MemoryStream(bytes)).ReadToEnd();

    /// <summary>Bytes that are no picture give a tiny blank one.</summary>
    private static Texture ToTexture(byte[] bytes) => Texture.Decode(bytes) ?? new PixelTexture(2, 2);

    private static Sprite ToSprite(Texture texture) => new(texture, pixelsPerUnit: PixelsPerUnit);
}
