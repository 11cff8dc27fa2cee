using Kivo.Accounts;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Core.Configuration;

/// <summary>
/// Holds the application configuration and the three documents of the account service. The cached or built-in copies
/// are in force from the start; newer ones are downloaded once a run.
/// </summary>
public sealed class ConfigurationManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ConfigurationManager>();

    private readonly INetworkManager networkManager;
    private readonly ResourcesManager resources;
    private readonly ISettingsStorage storage;

    /// <summary>By document: a late answer from where it lay before must not replace one from where it lies now.</summary>
    private readonly Dictionary<ConfigurationSettings, string?> newestAddresses = [];
    private readonly HashSet<ConfigurationSettings> builtIn = [];
    private Action<ApplicationConfiguration>? waitingForFinal;
    private bool isAppConfigDownloaded;
    private string? knownIssuer;

    public ConfigurationManager(INetworkManager networkManager, ResourcesManager resourcesManager, ISettingsStorage settingsStorage)
    {
        this.networkManager = networkManager;
        resources = resourcesManager;
        storage = settingsStorage;

        var settings = Settings.applicationConfigurationSettings;
        applicationConfiguration = CopiesOf(settings).ReadCached(Parse, "Cached application configuration is corrupted") ?? Parse(ReadBuiltIn(settings));
        openIDConfiguration = LoadAccountDocument<OpenIDConfiguration>(Settings.openIDConfigurationSettings);
        urlConfiguration = LoadAccountDocument<UrlConfiguration>(Settings.urlConfigurationSettings);
        jWKSConfiguration = LoadAccountDocument<JWKSConfiguration>(Settings.jwksConfigurationSettings);
        knownIssuer = Issuer;
    }

    /// <summary>After every download that worked, also when the server had nothing new.</summary>
    public event Action<ApplicationConfiguration>? ApplicationConfigurationChanged;

    /// <summary>Another account service is in force, or one at last.</summary>
    public event Action? IssuerChanged;

    /// <summary>Once, when the first download has ended either way. Whoever comes later is called at once.</summary>
    public event Action<ApplicationConfiguration> FinalApplicationConfigurationLoaded
    {
        add
        {
            if (isAppConfigDownloaded)
                value(applicationConfiguration);
            else
                waitingForFinal += value;
        }

        remove => waitingForFinal -= value;
    }

    public ApplicationConfiguration applicationConfiguration { get; private set; }

    /// <summary>Like the two below, null only while the login service is switched off.</summary>
    public OpenIDConfiguration? openIDConfiguration { get; private set; }

    public UrlConfiguration? urlConfiguration { get; private set; }

    public JWKSConfiguration? jWKSConfiguration { get; private set; }

    /// <summary>For those who can't do without the discovery document.</summary>
    public OpenIDConfiguration Discovery => AreServicesUnknown
        ? throw new ServicesOutOfReachException()
        : openIDConfiguration ?? throw new KivoIDAuthenticationException(KivoIDService.NotConfigured);

    /// <summary>The account service in force. Null while nobody can log in.</summary>
    public string? Issuer => AreServicesUnknown ? null : openIDConfiguration?.Issuer;

    /// <summary>Whether real services are set while only the built-in documents are there, which lead to the simulated ones.</summary>
    public bool AreServicesUnknown => resources.CoreConfiguration.Addresses.AreReal
        && (builtIn.Contains(Settings.applicationConfigurationSettings) || builtIn.Contains(Settings.openIDConfigurationSettings));

    private static Locale CurrentLocale => LocalizationManager.Instance!.CurrentLocale;

    private KivoFixedSettingsInstaller Settings => resources.KivoSettings;

    private bool UsesLogin => resources.ServicesConfiguration.useLoginService;

    public static T CreateConfig<T>(string? text) => CustomJSONPrivateSetterModel.Create<T>(text ?? "");

    public void UpdateConfigurations()
    {
        UpdateApplicationConfiguration().Done();
        UpdateAccountDocuments();
    }

    /// <summary>Tries again what the start couldn't download. Never rejects.</summary>
    public async Promise FindServices()
    {
        if (!AreServicesUnknown)
            return;

        await UpdateApplicationConfiguration();
        await UpdateDiscovery();
    }

    /// <summary>Downloads the key set anew. Never rejects: after a failure the set in force stays.</summary>
    public Promise UpdateKeySet() =>
        UpdateAccountDocument<JWKSConfiguration>(openIDConfiguration?.JWKSEndpoint.OriginalString, Settings.jwksConfigurationSettings, keys => jWKSConfiguration = keys);

    /// <summary>Resolves with null when the server has nothing new.</summary>
    /// <exception cref="UriFormatException">The address is no https address.</exception>
    public Promise<DownloadedDocument?> DownloadConfig(HTTPRequestConfig requestConfig, bool applyLocale, ConfigurationSettings settings)
    {
        ArgumentNullException.ThrowIfNull(requestConfig);
        var address = ConfigurationAddress.ValidateConfigurationURL(requestConfig.FullUri.AbsoluteUri);
        if (applyLocale)
            address = ConfigurationAddress.ApplyLocaleToConfigurationUri(address, CurrentLocale, resources.CoreConfiguration.Addresses.WebDomain);
        address = new Uri(ConfigurationAddress.ApplyPlatformToConfigurationString(address.AbsoluteUri)).AddOrUpdateValueForQueryParameter("format", "json");

        var headers = new Dictionary<string, string>(requestConfig.Headers ?? []);
        if (CopiesOf(settings).LastModified(CurrentLocale.FullLocale, address.AbsoluteUri) is { } lastModified)
            headers[HTTPHeaderRequestField.IfModifiedSince.Identifier()!] = lastModified;
        headers[HTTPHeaderRequestField.Accept.Identifier()!] = headers[HTTPHeaderRequestField.ContentType.Identifier()!] = HTTPHeaderAcceptedContent.JSON.Identifier()!;

        // An unknown key must be looked up at the server, however long the old set may be kept.
        var request = new HTTPRequestConfig(HTTPMethod.GET, address, headers: headers, cache: settings != Settings.jwksConfigurationSettings);
        requestConfig.AbortInt = request.Abort;
        return Fetch(request, CurrentLocale.FullLocale);
    }

    private async Promise UpdateApplicationConfiguration()
    {
        var core = resources.CoreConfiguration;
        var settings = Settings.applicationConfigurationSettings;
        try
        {
            if (await DownloadConfig(Get(core.ApplicationConfigurationURL), core.UseLocaleForAppConfigUrl, settings) is { } document)
                Accept(document, settings);
            ApplicationConfigurationChanged?.Invoke(applicationConfiguration);
        }
        catch (Exception error)
        {
            Logger.Warn(error.Message);
        }

        isAppConfigDownloaded = true;
        waitingForFinal?.Invoke(applicationConfiguration);
        waitingForFinal = null;
    }

    private void Accept(DownloadedDocument document, ConfigurationSettings settings)
    {
        var before = applicationConfiguration;
        applicationConfiguration = Parse(document.Text);
        builtIn.Remove(settings);
        CopiesOf(settings).Keep(document);
        TellIssuer();

        // Otherwise the first login after a move of the account service would go to its old place.
        if (applicationConfiguration.OpenIdConfigDownloadUrl != before.OpenIdConfigDownloadUrl)
            UpdateAccountDocuments();
    }

    private void UpdateAccountDocuments()
    {
        if (!UsesLogin)
            return;

        var pages = applicationConfiguration.UrlConfigurationDownloadUrl(CurrentLocale.SiteCoreLocale);
        UpdateDiscovery().Done();
        UpdateAccountDocument<UrlConfiguration>(pages, Settings.urlConfigurationSettings, document => urlConfiguration = document).Done();
        UpdateKeySet().Done();
    }

    private Promise UpdateDiscovery() =>
        UpdateAccountDocument<OpenIDConfiguration>(applicationConfiguration.OpenIdConfigDownloadUrl, Settings.openIDConfigurationSettings, AcceptDiscovery);

    private void AcceptDiscovery(OpenIDConfiguration discovery)
    {
        var before = openIDConfiguration;
        openIDConfiguration = discovery;
        if (discovery.JWKSEndpoint != before?.JWKSEndpoint)
            UpdateKeySet().Done();
        TellIssuer();
    }

    /// <summary>Either document may be the last that was missing.</summary>
    private void TellIssuer()
    {
        if (knownIssuer == Issuer)
            return;

        knownIssuer = Issuer;
        IssuerChanged?.Invoke();
    }

    private async Promise UpdateAccountDocument<T>(string? address, ConfigurationSettings settings, Action<T> accept)
    {
        newestAddresses[settings] = address;
        try
        {
            if (await DownloadConfig(Get(address), applyLocale: false, settings) is not { } document || newestAddresses[settings] != address)
                return;

            var parsed = CreateConfig<T>(document.Text);
            CopiesOf(settings).Keep(document);
            builtIn.Remove(settings);
            accept(parsed);
        }
        catch (CoreNetworkException)
        {
            // Logged where it was met.
        }
        catch (Exception error)
        {
            Logger.Error($"The configuration document {settings.configurationName} was not updated: {error.Message}");
        }
    }

    private async Promise<DownloadedDocument?> Fetch(HTTPRequestConfig request, string locale)
    {
        HTTPResponse response;
        try
        {
            response = await networkManager.HTTPService.Request(request);
        }
        catch (CoreNetworkException failure)
        {
            var reason = failure.Response.Error is { Length: > 0 } error ? $". Error message: '{error}'." : "";
            Logger.Warn($"Failed to download a configuration with status code: '{failure.Response.Status}'{reason}");
            throw;
        }

        if (response.Status == 304)
            Logger.Info("No new configuration was found on the remote. Using the existing configuration.");
        else if (response.Text.Length == 0)
            Logger.Warn($"The configuration response did not contain a body and no error was reported from the backend. The HTTP status code was '{response.Status}'.");
        else
            return new DownloadedDocument(response.Text, response.Header(HTTPHeaderResponseField.LastModified.Identifier()!), locale, request.Uri.AbsoluteUri);
        return null;
    }

    private static HTTPRequestConfig Get(string? address) => new(HTTPMethod.GET, ConfigurationAddress.ValidateConfigurationURL(address));

    private T? LoadAccountDocument<T>(ConfigurationSettings settings)
        where T : class =>
        CopiesOf(settings).ReadCached(CreateConfig<T>, "Cached open id configuration is corrupted") ?? (UsesLogin ? CreateConfig<T>(ReadBuiltIn(settings)) : null);

    private string? ReadBuiltIn(ConfigurationSettings settings)
    {
        builtIn.Add(settings);
        return CopiesOf(settings).ReadBuiltIn();
    }

    private ApplicationConfiguration Parse(string? text) => new(text, resources.CoreConfiguration.Addresses);

    private DocumentCopies CopiesOf(ConfigurationSettings settings) => new(settings, storage, resources.CoreConfiguration.ApplicationConfigurationURL);
}
