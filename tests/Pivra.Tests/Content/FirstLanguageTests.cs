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
        StartOn("de-DE");

        Assert.Equal("de-DE", LocalizationManager.GetCulture(""));
        Assert.Equal(("Abbrechen", "Warten"), (TextLocaliser.GetLocalisedString("Common.Cancel"), LocalizationManager.Instance.BlockHelpFormatter.GetHeadline("WaitForTime")));
    }

    /// <summary>The picker marks the stored culture only when it is spelt as one that it offers.</summary>
    [Theory]
    [InlineData("fr-CA", "fr-CA")]
    [InlineData("nb-NO", "nb-NO")]
    [InlineData("zh-CN", "zh-CN")]
    [InlineData("zh-TW", "zh-TW")]
    [InlineData("zh-Hans-CN", "zh-CN")]
    [InlineData("zh-Hant-TW", "zh-TW")]
    [InlineData("zh-SG", "zh-CN")]
    [InlineData("th-TH", "en-US")]
    [InlineData("", "en-US")]
    public void TheFirstCultureIsOneThatTheAppOffers(string device, string stored)
    {
        StartOn(device);

        Assert.Equal(stored, LocalizationManager.GetCulture(""));
    }

    private void StartOn(string device)
    {
        World.Platform = World.Platform with { SystemLanguage = CultureInfo.GetCultureInfo(device) };
        Start();
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "app", "en-US");
        World.StartBridge();

        ContentRoot.Start(World);
        World.Step(40);
    }
}
