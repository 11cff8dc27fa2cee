using Kivo.Core.Network;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Core.Configuration;

/// <summary>
/// Every host that isn't named by the application configuration. As shipped all lie under ".example", where only the
/// stand-ins answer; the settings file in the data folder sets others, by these names.
/// </summary>
public sealed record ServiceAddresses
{
    public const string FileName = "services.json";

    private static readonly ILog Logger = LogManager.GetLogger<ServiceAddresses>();

    /// <summary>Whether the settings file is in force, so that real services may answer.</summary>
    [JsonIgnore]
    public bool AreFromFile { get; private init; }

    /// <summary>Whether they lead to services beyond this machine. Then nothing simulated may answer beside them.</summary>
    [JsonIgnore]
    public bool AreReal => !(WebAddress.TryParse(ApplicationConfigurationURL, out var address) && address.Host.EndsWith(".example", StringComparison.OrdinalIgnoreCase));

    public string ApplicationConfigurationURL { get; init; } = "https://www.pivra.example/go/app-configuration/pivra";

    /// <summary>The public web site: its answer tells that there is a network.</summary>
    public string WebSite { get; init; } = "https://www.pivra.example/";

    /// <summary>In addresses of this domain the locale is the first step of the path.</summary>
    public string WebDomain { get; init; } = "pivra.example";

    /// <summary>A discovery document's address that holds this belongs to the QA environment.</summary>
    public string QaHostLabel { get; init; } = ".webqa.";

    /// <summary>The same for the environment in which the services are developed.</summary>
    public string DevelopmentHostLabel { get; init; } = ".webdev.";

    /// <summary>The web sites of those two environments, in lower case.</summary>
    public string[] NonProductionWebHosts { get; init; } = ["www.webqa.pivra.example", "www.webdev.pivra.example"];

    /// <summary>What the login page is asked to do. Standard providers keep a login only with "select_account consent".</summary>
    public string LoginPrompt { get; init; } = "select_account";

    public string CodeProjects { get; init; } = "https://code.pivra.example/api/v1/code/";

    public string AvatarInventory { get; init; } = "https://inventory.pivra.example";

    public string Proximity { get; init; } = "https://proximity.pivra.example";

    public string ProductRegistration { get; init; } = "https://registration.pivra.example";

    public string ProductRegistrationChina { get; init; } = "https://registration-cn.pivra.example";

    /// <summary>The search service that knows the gallery's tags.</summary>
    public string TagSearch { get; init; } = "https://search.pivra.example";

    /// <summary>Where developers log in to reach the hosts that aren't in production. No stand-in answers there.</summary>
    public string DeveloperAccess { get; init; } = "https://access.pivra.example";

    /// <summary>A file that can't be used is logged, and counts as none.</summary>
    public static ServiceAddresses In(Folders folders)
    {
        var path = Path.Combine(folders.PersistentData, FileName);
        if (!File.Exists(path))
            return new ServiceAddresses();

        try
        {
            var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error, NullValueHandling = NullValueHandling.Ignore };
            var addresses = JsonConvert.DeserializeObject<ServiceAddresses>(File.ReadAllText(path), strict) ?? throw new JsonException("It is empty.");
            WebAddress.Parse(addresses.WebSite);
            return addresses with { AreFromFile = true };
        }
        catch (Exception error) when (error is JsonException or UriFormatException or IOException or UnauthorizedAccessException)
        {
            Logger.Error($"The settings file {path} is ignored: {error.Message}");
            return new ServiceAddresses();
        }
    }
}
