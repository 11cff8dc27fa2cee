namespace Kivo.Core.Configuration;

/// <summary>Where the copies of one configuration document lie.</summary>
/// <param name="configurationName">The cached copy's file name, and the stem of the built-in copy's name.</param>
public sealed record ConfigurationSettings(string configurationName)
{
    /// <summary>The preference that holds the cached copy's "Last-Modified".</summary>
    public string backendCacheIDKey => configurationName + "LastModified";

    /// <summary>The preference that holds the locale for which the cached copy was fetched.</summary>
    public string localeKey => configurationName + "Locale";

    /// <summary>The preference that holds the address from which the cached copy came.</summary>
    public string addressKey => configurationName + "Address";

    /// <summary>The preference that holds which services the app was pointed at then.</summary>
    public string sourceKey => configurationName + "Source";

    /// <summary>The folder of the built-in copies among the resources.</summary>
    public string configurationDirectoryPath { get; init; } = "Kivo/Configuration/";

    public string defaultSuffix { get; init; } = "Default";

    /// <summary>The platforms that have a built-in copy of their own, with their name as its suffix.</summary>
    public IReadOnlyList<string> supportedPlatformNames { get; init; } = [];

    public string DefaultConfigurationName => configurationName + defaultSuffix;
}
