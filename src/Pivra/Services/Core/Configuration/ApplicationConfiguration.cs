using Newtonsoft.Json.Linq;

namespace Kivo.Core.Configuration;

/// <summary>The document that steers the services: who the app is, whether it may run, and where each service is.</summary>
public sealed class ApplicationConfiguration
{
    private const string Dialogue = "configuration.commonconfigurations.appdialogue.customvalues.";

    /// <param name="addresses">Tells the environments apart, each of which has its own client id.</param>
    /// <exception cref="ConfigurationParsingException">It lacks what is required, or holds what makes no sense.</exception>
    public ApplicationConfiguration(string? text, ServiceAddresses? addresses = null)
    {
        var fields = new ConfigurationFields(text);
        RawJson = fields.Document;
        Name = fields.Name();
        ContentLanguage = fields.ContentLanguage();
        Experience = fields.Experience();
        KillSwitch = fields.Flag("killswitch");
        KivoTracking = fields.Flag("kivotracking");
        Tracking = fields.Flag("tracking");
        GameStatsTrackingPerLevel = fields.Flag("gamestatstrackingperlevel");
        LiteTracking = fields.FreeText("litetracking");
        TrackingSampling = fields.FreeText("trackingsampling");
        NoTracking = fields.FreeText("notracking");
        Version = fields.Version();
        MinimumVersion = fields.MinimumVersion();
        CustomValues = fields.Table("customvalues");
        Endpoints = fields.Table("endpoints");
        Assets = fields.Table("assets");
        OpenIdConfigDownloadUrl = TextAt("configuration.commonconfigurations.kivoid3.endpoints.openid-configuration");
        UrlConfigurationDownloadAbsoluteUrl = TextAt("configuration.commonconfigurations.kivoid3.endpoints.url-configuration");
        Clientid = CustomValue("kivoidclientid" + EnvironmentSuffix(addresses ?? new())) ?? CustomValue("kivoidclientid");
    }

    public string Name { get; }

    public bool KillSwitch { get; }

    public string ContentLanguage { get; }

    public Version? Version { get; }

    public string Experience { get; }

    public Version? MinimumVersion { get; }

    public bool KivoTracking { get; }

    public bool Tracking { get; }

    public string LiteTracking { get; }

    public string TrackingSampling { get; }

    public string NoTracking { get; }

    public bool GameStatsTrackingPerLevel { get; }

    public IReadOnlyDictionary<string, JToken>? CustomValues { get; }

    public IReadOnlyDictionary<string, JToken>? Endpoints { get; }

    public IReadOnlyDictionary<string, JToken>? Assets { get; }

    public string? OpenIdConfigDownloadUrl { get; }

    public string? UrlConfigurationDownloadAbsoluteUrl { get; }

    public string? Clientid { get; }

    public string UrlConfigurationDownloadUrlEditor => UrlConfigurationDownloadUrl("en-US");

    public JObject RawJson { get; }

    public string? KillSwitchTitle => TextAt(Dialogue + "warning");

    public string? KillSwitchMessage => TextAt(Dialogue + "killswitchtext");

    public string? MinimumVersionTitle => TextAt(Dialogue + "warning");

    public string? MinimumVersionMessage => TextAt(Dialogue + "minimumversiontext");

    /// <summary>The address of a service, such as "avatarservice"; null when no text stands there.</summary>
    public string? Endpoint(string key) => TextOf(Endpoints?.GetValueOrDefault(key));

    public string? CustomValue(string key) => TextOf(CustomValues?.GetValueOrDefault(key));

    /// <summary>The text at a path of names with dots between them, or null.</summary>
    public string? TextAt(string path) => TextOf(RawJson.SelectToken(path));

    /// <summary>All else is read from the document, so the same document makes the same configuration.</summary>
    public override bool Equals(object? other) => other is ApplicationConfiguration && other.ToString() == ToString();

    public override int GetHashCode() => HashCode.Combine(Name, Version);

    public override string ToString() => RawJson.ToString();

    internal string UrlConfigurationDownloadUrl(string culture) =>
        $"{UrlConfigurationDownloadAbsoluteUrl}?Culture={Uri.EscapeDataString(culture)}&ClientId={Uri.EscapeDataString(Clientid ?? "")}";

    private static string? TextOf(JToken? token) => token is JValue { Value: string text } ? text : null;

    private string EnvironmentSuffix(ServiceAddresses addresses) =>
        IsIn(addresses.QaHostLabel) ? "_qa" : IsIn(addresses.DevelopmentHostLabel) ? "_dev" : "";

    private bool IsIn(string hostLabel) => hostLabel.Length > 0 && OpenIdConfigDownloadUrl?.Contains(hostLabel, StringComparison.OrdinalIgnoreCase) == true;
}
