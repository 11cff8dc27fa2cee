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

    [Fact]
    public void TaiwanReadsItsOwnCharactersWhereRequestsNameTheMainland()
    {
        StartOn("zh-TW");
        LocalizationManager.Instance.SetLanguage("zh-CN");
        World.Step(10);
        LocalizationManager.Instance.SetLanguage("zh-TW");
        World.Step(10);

        var services = KivoIntegrationHandler.Instance.LocalizationManager;
        Assert.Equal(("zh-hans-CN", "我的帳號", "傳送訊息"), (services.CurrentLocale.SiteCoreLocale, services.GetText("account.title"), LocalizationManager.Instance.BlockHelpFormatter.GetHeadline("EventTrigger")));
    }

    [Fact]
    public void ALanguageWithoutAFontIsNotChosen_AndItsPackageIsNamed()
    {
        StartOn("ja-JP", text => !text.Contains('本'));

        Assert.Equal("en-US", LocalizationManager.GetCulture(""));
        Assert.StartsWith("No font here has the characters of Japanese, so the settings don't offer them.", LanguageFonts.DescribeMissing());
    }

    private void StartOn(string device, Predicate<string>? canDraw = null)
    {
        World.Platform = World.Platform with { SystemLanguage = CultureInfo.GetCultureInfo(device), CanDraw = canDraw ?? (_ => true) };
        Start();
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "app", "en-US");
        World.StartBridge();

        ContentRoot.Start(World);
        World.Step(40);
    }
}
