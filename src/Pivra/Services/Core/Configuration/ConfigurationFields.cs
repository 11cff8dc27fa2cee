using System.Globalization;
using Kivo.Logger;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.Core.Configuration;

/// <summary>Reads the members of an application configuration, each kind by its own rules.</summary>
internal sealed class ConfigurationFields
{
    private static readonly ILog Logger = LogManager.GetLogger<ApplicationConfiguration>();

    private readonly string text;
    private readonly JObject fields;

    public ConfigurationFields(string? text)
    {
        this.text = string.IsNullOrEmpty(text) ? throw new ConfigurationParsingException("Received JSON string was null or empty") : text;
        Document = Parse(text) ?? throw Failure("Received invalid JSON to application configuration: ");
        fields = Document["configuration"] as JObject ?? throw Failure("Failed to find required field 'configuration' in application configuration JSON: ");
    }

    public JObject Document { get; }

    public string Name() => RequiredText("@name") ?? throw Failure("Failed to find required field 'configuration.@name' in application configuration JSON: ");

    public string ContentLanguage() =>
        RequiredText("@contentlanguage") ?? throw Failure("Failed to find or parse required field 'configuration.@contentlanguage' in application configuration JSON ");

    public string Experience() => RequiredText("experience") ?? throw Missing("experience");

    /// <summary>On is 1, as a number or as a text.</summary>
    public bool Flag(string key) => fields[key] switch
    {
        { Type: JTokenType.Integer or JTokenType.Float } number => (double)number == 1,
        JValue { Value: string digits } => int.TryParse(digits, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number == 1
            : throw new ConfigurationParsingException($"Failed to parse value in Application Configuration: {digits} - cannot be converted to number."),
        _ => false,
    };

    public string FreeText(string key) => fields[key] is JValue { Value: string free } ? free : "";

    public Version? Version() => ReadFourParts(fields["@version"] ?? throw Missing("@version"));

    public Version? MinimumVersion()
    {
        var token = fields["minimumversion"] ?? throw Missing("minimumversion");
        if (token is not JValue { Value: string { Length: > 0 } written })
            return ReadFourParts(token);
        if (written.Length >= 3)
            return ReadVersion(written, written);

        Logger.Error("Min version must have contain at least MAJOR and MINOR version, current min version is: " + written);
        return ReadFourParts(token);
    }

    public Dictionary<string, JToken>? Table(string key) => (fields[key] as JObject)?.Properties().ToDictionary(member => member.Name, member => member.Value);

    private static JObject? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None }) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static Version? ReadFourParts(JToken token) => token switch
    {
        JValue { Value: null or "" } => null,
        JValue { Value: string written } => ReadVersion(written + string.Concat(Enumerable.Repeat(".0", Math.Max(0, 3 - written.Count('.')))), written),
        _ => throw new ConfigurationParsingException($"Unexpected token or value when parsing version. Token: {token.Type}, Value: {token}"),
    };

    private static Version ReadVersion(string completed, string written) =>
        System.Version.TryParse(completed, out var version) ? version : throw new ConfigurationParsingException("Error parsing version string: " + written);

    private string? RequiredText(string key) => fields[key]?.ToString() is { Length: > 0 } value ? value : null;

    private ConfigurationParsingException Missing(string key) =>
        Failure($"Failed to find or parse required field 'configuration.{key}' in application configuration JSON: ");

    private ConfigurationParsingException Failure(string reason) => new(reason + text);
}
