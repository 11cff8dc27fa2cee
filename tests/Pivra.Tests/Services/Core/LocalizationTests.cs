/*
 * Covers how the language is chosen at the start, changed later and kept, and how texts and legal
 * texts are looked up in it. The choice depends on the platform, the settings and the preferences,
 * so tests set these before Start. After that they work through the one LocalizationManager, whose
 * current language decides what GetText and the policy methods return.
 */
using System.Globalization;
using Engine.Files;
using Engine.Ui;
using Kivo.Core.Configuration;
using Kivo.Core.Legal;
using Kivo.Core.Localization;

namespace Pivra.Tests.Services.Core;

public sealed class LocalizationTests : ServicesTest
{
    /// <summary>
    /// Read anew at each use: it is there only after Start, and a manager held across Restart would
    /// belong to the app that has ended.
    /// </summary>
    private static LocalizationManager Texts => LocalizationManager.Instance!;

    /// <summary>
    /// A device language without an exact match takes a related locale: de-AT gives de_DE, es-AR
    /// gives es_MX, and ca-ES goes by its region to es_ES. With no relative, or no region as in
    /// "de", it ends at en_US. A saved text that is no locale is passed over, and the device
    /// decides.
    /// </summary>
    [Theory]
    [InlineData("de-DE", null, null, "de_DE")]
    [InlineData("en-CA", null, null, "en_US")]
    [InlineData("de-AT", null, null, "de_DE")]
    [InlineData("es-AR", null, null, "es_MX")]
    [InlineData("ca-ES", null, null, "es_ES")]
    [InlineData("zh-Hans-SG", null, null, "zh_CN")]
    [InlineData("la-VA", null, null, "en_US")]
    [InlineData("de", null, null, "en_US")]
    [InlineData("de-DE", "da_dk", null, "da_DK")]
    [InlineData("de-DE", "da_dk", "zh_hans_cn", "zh_hans_CN")]
    [InlineData("de-DE", null, "nonsense", "de_DE")]
    public void TheSavedChoiceComesBeforeTheOverrideAndThatBeforeTheDevice(string device, string? forced, string? saved, string chosen)
    {
        World.Platform = World.Platform with { SystemLanguage = CultureInfo.GetCultureInfo(device) };
        Settings<CoreConfiguration>().OverrideLocale = forced is null ? null : new(forced);
        World.Preferences.SetString("SavedDeviceLanguage", saved ?? "");

        Start();

        Assert.Equal(chosen, Texts.CurrentLocale.FullLocale);
    }

    [Fact]
    public void ALocaleIsReadFromItsText()
    {
        var locale = new Locale("zh-Hans_cn@calendar=buddhist", "name");

        Assert.Equal(("zh_hans", "CN", "buddhist", "zh-hans-CN", "Name (zh_hans_CN)"), (locale.Language, locale.Region, locale.Calendar, locale.SiteCoreLocale, $"{locale}"));
        // Equality leaves out calendar and display name, and the spelling is normalised before it
        // counts.
        Assert.Equal(new Locale("zh_hans_CN"), locale);
        Assert.Equal("The locale 'en' could not be interpreted as a valid locale", Assert.Throws<ArgumentException>(() => new Locale("en")).Message);
    }

    [Fact]
    public void AChangeOfLanguageIsShownToldOnceAndKept()
    {
        Start();
        var label = World.CreateObject("Title").AddComponent<Label>();
        label.Object.AddComponent<Localize>(localize => localize.Term = "privacy.title");
        var told = new List<Locale>();
        Texts.OnLanguageChangedEvent += told.Add;
        var german = Texts.SupportedLocales.Single(locale => locale.Name == "Deutsch (Deutschland)");
        Assert.Equal("Privacy", label.Text);

        Texts.ChangeLanguage(german);
        // Equals the German locale already in use, so it must not raise the event a second time.
        Texts.ChangeLanguage(new Locale("de-de"));

        Assert.Equal("Datenschutz", label.Text);
        Assert.Equal([german], told);
        Restart();
        // The restarted app has an en-US device again, so German can only come from the saved
        // choice.
        Assert.Equal(german, Texts.CurrentLocale);
    }

    [Fact]
    [MayLog("LanguageItem", "LocalizationManager")]
    public void WhatALanguageLacksComesFromTheFallback()
    {
        Settings<CoreConfiguration>().ExtraLocales = [new("xx_yy")];
        World.Resources.Add("Kivo/Localization/Localization_xx_YY", new Engine.Resources.TextResource("", """{ "own": "first", "own": "second" }"""));
        Start();

        Texts.ChangeLanguage(new Locale("xx_YY"));
        Assert.Equal(("first", "Privacy", ""), (Texts.GetText("own"), Texts.GetText("privacy.title"), Texts.GetText("none")));
        // The count fits one miss for "privacy.title", absent from xx_YY only, and two for "none",
        // absent from the fallback as well.
        Assert.Equal(3, Logged.Count(line => line.StartsWith("term not found")));

        Texts.ChangeLanguage(new Locale("zz_ZZ"));
        Assert.Equal("Privacy", Texts.GetText("privacy.title"));
        Assert.Contains(Logged, line => line.Contains("is not included in build"));
    }

    /// <summary>At the first start the app takes the culture that the services choose.</summary>
    [Fact]
    public void EveryCultureThatTheAppOffersIsSupported()
    {
        Start();

        Assert.Empty(Pivra.Localization.LocalizationUtilities.GetSupportedLanguages().Except(Texts.SupportedLocales.Select(locale => locale.SiteCoreLocale)));
    }

    [Fact]
    public void EverySupportedLocaleHasEveryTermAndEveryLegalText()
    {
        Start();
        // Sorted, because the files may list their terms in different orders. Comparing whole
        // lists catches a surplus term as well as a missing one.
        var english = LanguageItem.Load(new Locale("en_US"))!.texts.Keys.Order();

        foreach (var locale in Texts.SupportedLocales)
        {
            // The policy methods read the current language, so the change has to come before them;
            // LanguageItem.Load goes by its argument.
            Texts.ChangeLanguage(locale);
            Assert.Equal(english, LanguageItem.Load(locale)!.texts.Keys.Order());
            for (var policy = PolicyType.TermsOfUse; policy < PolicyType.Count; policy++)
                Assert.DoesNotContain("", Texts.GetPolicySections(policy).Append(Texts.GetPolicyTitle(policy)));
            Assert.EndsWith("\n" + Folders.OfPrograms, Texts.GetPolicyBody(PolicyType.Privacy)[^1]);
        }

        Assert.All(Texts.SupportedLocales, locale => Assert.NotNull(locale.Flag));
    }

    [Fact]
    public void ALegalTextsBodyHasOnePieceForEachListThatHoldsSomething()
    {
        Start();
        Texts.LegalTexts = new() { submeniusTerms = [new("terms.title", [], [], ["cookies.title", "privacy.title"])] };

        // The two empty lists add no piece. The filled one gives a single piece with its terms
        // joined directly, while GetPolicySections returns them one by one.
        Assert.Equal(["", "CookiesPrivacy"], Texts.GetPolicyBody(PolicyType.TermsOfUse));
        Assert.Equal(["Cookies", "Privacy"], Texts.GetPolicySections(PolicyType.TermsOfUse));
    }
}
