using Kivo.Core.Localization;
using SupportedLocale = Kivo.Core.Localization.LocalizationConfiguration.SupportedLocale;

namespace Kivo.Core.Configuration;

public sealed class CoreConfiguration
{
    /// <summary>Switches the developers' access on.</summary>
    public bool useOSTREL { get; set; }

    public ServiceAddresses Addresses { get; set; } = new();

    public string ApplicationConfigurationURL => Addresses.ApplicationConfigurationURL;

    public Color BrickLoadingColor { get; set; } = Color.White;

    public SupportedLocale FallbackLocale { get; set; } = new("en_us");

    /// <summary>Builds every service over substitutes that never go to the network.</summary>
    public bool OfflineMode { get; set; }

    /// <summary>Holds whatever the device says, until the user chooses.</summary>
    public SupportedLocale? OverrideLocale { get; set; }

    public CornerLocation StartButtonSpawnLocation { get; set; }

    public Sprite? StartButtonSprite { get; set; }

    public SupportedLocale[] SupportedLocales { get; set; } = LocalizationConfiguration.ShippedLocales();

    public SupportedLocale[] ExtraLocales { get; set; } = [];

    public bool UseLocaleForAppConfigUrl { get; set; } = true;
}
