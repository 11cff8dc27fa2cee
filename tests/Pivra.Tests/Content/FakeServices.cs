using Kivo.Core.Localization;

namespace Pivra.Tests.Content;

/// <summary>Names a locale only where the services layer runs.</summary>
internal sealed class FakeServices : KivoIntegrationHandler
{
    public List<string> Locales { get; } = [];

    public override LocalizationManager LocalizationManager => LocalizationManager.Instance ?? throw new InvalidOperationException("No locales.");

    public override void SetLocale(string culture) => Locales.Add(culture);

    public void Configure() => RaiseInitializationComplete();
}
