/*
 * Collects fields in the order in which they are added and turns them into a request body on
 * demand. A single field with a file name switches the whole form from url-encoded pairs to
 * multipart, so ContentType and Data belong together only when both are read after the last field
 * was added.
 */
using System.Net;
using System.Text;

namespace Engine.Web;

/// <summary>Named texts and files as the body of a request: url-encoded, or in parts as soon as it holds a file.</summary>
public sealed class WebForm
{
    public const string UrlEncoded = "application/x-www-form-urlencoded";

    private readonly List<Field> fields = [];
    /// <summary>
    /// Made once for each form, since the header and the body must name the same boundary.
    /// </summary>
    private readonly string boundary = Guid.NewGuid().ToString("N");

    public string ContentType => HasFiles ? "multipart/form-data; boundary=" + boundary : UrlEncoded;

    /// <summary>
    /// The last boundary has two more hyphens, which end the multipart body.
    /// </summary>
    public byte[] Data => HasFiles ? [.. fields.SelectMany(PartOf), .. Bytes($"--{boundary}--\r\n")] : Bytes(string.Join('&', fields.Select(PairOf)));

    private bool HasFiles => fields.Exists(one => one.FileName is not null);

    public void AddField(string name, string value) => fields.Add(new Field(name, Bytes(value), FileName: null, "text/plain; charset=utf-8"));

    /// <summary>
    /// The file name is never null here, which is what makes the form multipart: "photo" becomes
    /// "photo.dat". The array is kept, not copied.
    /// </summary>
    public void AddBinaryData(string name, byte[] content, string? fileName = null, string mediaType = "application/octet-stream") =>
        fields.Add(new Field(name, content, fileName ?? name + ".dat", mediaType));

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    /// <summary>
    /// A field "a b" with the value "c&amp;d" becomes "a+b=c%26d".
    /// </summary>
    private static string PairOf(Field field) => $"{WebUtility.UrlEncode(field.Name)}={WebUtility.UrlEncode(Encoding.UTF8.GetString(field.Content))}";

    /// <summary>
    /// A quote or line break in a name would otherwise end the quoted text or the header line.
    /// </summary>
    private static string Quoted(string name) => '"' + name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A") + '"';

    private byte[] PartOf(Field field)
    {
        var file = field.FileName is null ? "" : "; filename=" + Quoted(field.FileName);
        var head = $"--{boundary}\r\nContent-Disposition: form-data; name={Quoted(field.Name)}{file}\r\nContent-Type: {field.MediaType}\r\n\r\n";
        return [.. Bytes(head), .. field.Content, .. "\r\n"u8];
    }

    private sealed record Field(string Name, byte[] Content, string? FileName, string MediaType);
}
