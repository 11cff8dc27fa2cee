using System.Globalization;
using Halix;
using Pivra.Localization;
using Pivra.Tests.Services;

namespace Pivra.Tests.Content;

public class FirstLanguageTests : ServicesTest
{
    [Fact]
    public void AtTheFirstStartTheAppSpeaksTheLanguageOfTheDevice()
    {
        World.Platform = World.Platform with { SystemLanguage = CultureInfo.GetCultureInfo("de-DE") };
        Start();
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "app", "en-US");
        World.StartBridge();

        ContentRoot.Start(World);
        World.Step(40);

        Assert.Equal("de-DE", LocalizationManager.GetCulture(""));
        Assert.Equal(("Abbrechen", "Warten"), (TextLocaliser.GetLocalisedString("Common.Cancel"), LocalizationManager.Instance.BlockHelpFormatter.GetHeadline("WaitForTime")));
    }
}
