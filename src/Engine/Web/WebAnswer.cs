using System.Globalization;
using System.Text;

namespace Engine.Web;

/// <param name="status">Such as 200.</param>
/// <param name="body">Is read to its end, then closed.</param>
public sealed class WebAnswer(int status, Stream body)
{
    public WebAnswer(int status)
        : this(status, Stream.Null)
    {
    }

    public WebAnswer(int status, byte[] body)
        : this(status, new MemoryStream(body))
    {
    }

    public WebAnswer(int status, string text, string mediaType = "application/json")
        : this(status, Encoding.UTF8.GetBytes(text)) => Headers["Content-Type"] = mediaType;

    public int Status => status;

    /// <summary>
    /// An initializer that sets this replaces the whole list, with the "Content-Type" that the text
    /// constructor put there.
    /// </summary>
    public HeaderList Headers { get; init; } = [];

    public Stream Body => body;

    /// <summary>What the status says is wrong, or null.</summary>
    internal string? Error
    {
        get
        {
            if (status < 400)
                return null;
            // Looks up the standard phrase: 404 gives "404 Not Found". A code without one, such as
            // 599, leaves only its number, hence the trimming.
            using var message = new HttpResponseMessage((System.Net.HttpStatusCode)status);
            return $"{status} {message.ReasonPhrase}".TrimEnd();
        }
    }

    internal long? Length
    {
        get
        {
            if (body.CanSeek)
                return body.Length;
            // Null when the header is missing or not plain digits, as after unpacking; WebRequest
            // then reads until the stream ends.
            return long.TryParse(Headers["Content-Length"], NumberStyles.None, CultureInfo.InvariantCulture, out var length) ? length : null;
        }
    }
}
