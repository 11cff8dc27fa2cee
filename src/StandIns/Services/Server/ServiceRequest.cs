using System.Collections.Specialized;
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Web;
using Engine.Web;

namespace StandIns.Services.Server;

/// <summary>A request as its handler reads it. Asking for what it lacks refuses it, as a real server would.</summary>
public sealed class ServiceRequest(WebCall call, IReadOnlyDictionary<string, string> steps)
{
    public WebCall Call => call;

    public NameValueCollection Query => field ??= HttpUtility.ParseQueryString(call.Uri.Query);

    /// <summary>The body's fields, which it must declare as an encoded form.</summary>
    public NameValueCollection Form => field ??= HttpUtility.ParseQueryString(BodyOfType(WebForm.UrlEncoded));

    /// <summary>What stands in the path for "{name}".</summary>
    public string Step(string name) => steps[name];

    public string Header(string name) => call.Headers[name] ?? throw new Refusal(400, $"The header {name} is missing.");

    public string Parameter(string name) => Query[name] ?? throw new Refusal(400, $"The parameter {name} is missing.");

    /// <summary>A parameter that counts something. It may be missing only where there is a value for that case.</summary>
    public int Number(string name, int? otherwise = null) =>
        Query[name] is null && otherwise is { } standard ? standard
        : int.TryParse(Parameter(name), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number
        : throw new Refusal(400, $"The parameter {name} is no number.");

    public string Field(string name) => Form[name] ?? throw new Refusal(400, $"The field {name} is missing.");

    /// <summary>The bytes of one field of a form in parts.</summary>
    public byte[] File(string name)
    {
        if (Header("Content-Type").Split("; boundary=") is not ["multipart/form-data", var boundary])
            throw new Refusal(415, "The body must be multipart/form-data.");

        // This encoding has a character for each byte.
        var parts = ("\r\n" + Encoding.Latin1.GetString(call.Body ?? [])).Split("\r\n--" + boundary).Select(part => part.Split("\r\n\r\n", 2));
        return parts.FirstOrDefault(part => part[0].Contains($" name=\"{name}\"")) is [_, var content]
            ? Encoding.Latin1.GetBytes(content)
            : throw new Refusal(400, $"The field {name} is missing.");
    }

    /// <summary>The body, which it must declare as JSON. Keys count in any letter case.</summary>
    public T Json<T>(string mediaType = "application/json")
    {
        try
        {
            return JsonSerializer.Deserialize<T>(BodyOfType(mediaType), JsonSerializerOptions.Web) ?? throw new Refusal(400, "The body is null.");
        }
        catch (JsonException error)
        {
            throw new Refusal(400, error.Message);
        }
    }

    private string BodyOfType(string mediaType) =>
        call.Headers["Content-Type"]?.Split(';')[0] == mediaType ? call.BodyText : throw new Refusal(415, $"The body must be {mediaType}.");
}
