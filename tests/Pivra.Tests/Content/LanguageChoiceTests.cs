using System.Globalization;
using Cardboard;
using Engine.Files;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using Halix;
using Kivo;
using Kivo.Core;
using Kivo.Core.Configuration;
using Pivra.Localization;
using StandIns;
using StandIns.Services.Native;
using Tovmark.Localization;
using static Tovmark.Localization.ELanguage;
using Library = Tovmark.Localization.Localization;

namespace Pivra.Tests.Content;

public class LanguageChoiceTests : ContentTest
{
    private readonly List<string> stored = [];

    public LanguageChoiceTests()
    {
        foreach (var language in new[] { English, German, Norwegian, ChineseHongKong, ChineseSimplified })
            Source($"languages/{language}.txt", "");
        Pack();
        foreach (var culture in new[] { "en-US", "de-DE", "zh-CN", "zh-HK", "zh-TW" })
            SafeFile.Write($"{Streaming}/BlockHelp/{culture}.json", $$$"""{"AllBlocks": {"blocks": [{"ID": "Start", "Name": "{{{culture}}}", "Description": "a <strong>b</strong>"}]}}""");

        World.Platform = World.Platform with { SystemLanguage = new CultureInfo("en-US") };
        _ = new NativeHelpers(World, new Phone());
        World.Resources.LoadFirst<CoreConfiguration>(ResourcesManager.Folder)!.OfflineMode = true;
        World.Scenes.LoadAdditive(ServicesBlueprints.Scene);
        Directory.CreateSymbolicLink(Streaming + "/ZIB", Folders.Shipped("streaming/ZIB"));
        World.AddBridge();
        Start();
        LocalizationManager.AddOnLanguageUpdatedListener(stored.Add);
    }

    private static LocalizationManager Manager => LocalizationManager.Instance;

    [Theory]
    [InlineData("de-DE", German, "de-DE", "de-DE")]
    [InlineData("zh-TW", ChineseHongKong, "zh-CN", "zh-TW")]
    [InlineData("zh-HK", ChineseHongKong, "zh-HK", "zh-HK")]
    [InlineData("zh-CN", ChineseSimplified, "zh-CN", "zh-CN")]
    [InlineData("NN-NO", Norwegian, "nb-NO", "en-US")]
    [InlineData("no such culture!", English, "en-US", "en-US")]
    [MayLog("LocalizationManager")]
    public void TheStoredCultureDecidesWhatIsReadAndHeard(string culture, ELanguage read, string heard, string help)
    {
        Prefs.SetLanguageCulture(culture);
        ConfigureServices();
        World.Step(10);
        Assert.Equal(English, Library.CurrentLanguage);

        World.StartBridge();
        World.Step(10);

        Assert.Equal((read, heard, help), (Library.CurrentLanguage, ZIBHub.ZIBInterface!.CurrentCultureInfo.Name, Manager.BlockHelpFormatter.GetHeadline("Start")));
        Assert.Equal(("a <color=#06acee>b</color>", ""), (Manager.BlockHelpFormatter.GetDescription("Start"), Manager.BlockHelpFormatter.GetDescription("start")));
    }

    [Fact]
    [MayLog("LocalizationManager")]
    public void OfTwoChangesInOneFrameTheSecondCounts()
    {
        StartInEnglish();
        var ofServices = new List<string>();
        KivoIntegrationHandler.Instance.LocalizationManager.OnLanguageChangedEvent += locale => ofServices.Add(locale.FullLocale);

        Manager.SetLanguage("de-DE");
        Manager.SetLanguage("zh-TW");
        World.Step(10);

        Assert.Equal(["zh-TW"], stored);
        Assert.Equal(["de_DE", "zh_hans_CN"], ofServices);
        Assert.Equal(ChineseHongKong, Library.CurrentLanguage);
    }

    [Fact]
    [MayLog("LocalizationManager")]
    public void AChangeWaitsForTheOneUnderWay()
    {
        StartInEnglish();

        Manager.SetLanguage("de-DE");
        World.StepUntil(() => Library.IsChanging);
        Manager.SetLanguage("nb-NO");
        World.Step(20);

        Assert.Equal(Norwegian, Library.CurrentLanguage);
    }

    [Fact]
    public void ThePickerSetsALanguageOnlyWhenOneIsPicked()
    {
        StartInEnglish();
        var list = World.Canvas("Screen", CanvasOrder.Panels).Scroller<ScrollView>("List");
        var group = list.Content!.With<ToggleGroup>();
        var picker = group.Object.AddComponent<LanguageSelectionGroup>(made => (made.toggleGroup, made.list, made.toggleTemplate) = (group, list, new Template("Choice", BuildChoice)));

        picker.Initialize(new[] { "de-DE", "en-US", "es-MX", "fr-CA", "zh-TW" }.Select(CultureInfo.GetCultureInfo), new CultureInfo("EN-us"));
        World.Step(10);
        Assert.Equal(["Deutsch", "English", "Español (latinoamericano)", "Français (Canada)", "繁體中文"], group.Object.GetComponentsInChildren<Label>().Select(label => label.Text));
        var toggles = group.Object.GetComponentsInChildren<Toggle>();
        Assert.Same(toggles[1], group.ActiveToggle);
        Assert.Empty(stored);

        toggles[0].IsOn = true;
        World.Step(10);
        Assert.Equal(["de-DE"], stored);
    }

    [Fact]
    public void EachOfferedCultureHasALanguageOfItsOwn()
    {
        var cultures = LocalizationUtilities.GetSupportedLanguages();

        Assert.Equal(cultures.Length, cultures.Select(name => new CultureInfo(name).ToELanguage()).Distinct().Count());
        Assert.Equal([English, English, Spanish], new[] { "pt-AO", "zh-SG", "es-AR" }.Select(name => new CultureInfo(name).ToELanguage()));
    }

    private static void BuildChoice(EngineObject home)
    {
        home.AddComponent<Toggle>();
        home.AddComponent<LanguageSelectionToggle>(choice =>
        {
            choice.onSelectedImage = home.AddComponent<Image>();
            choice.displayNameText = home.World.CreateObject("Name", home.Transform).AddComponent<Label>();
        });
    }

    private static void ConfigureServices() => KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "app", "en-US");

    /// <summary>Nothing is stored, so the locale that the services find on the device holds.</summary>
    private void StartInEnglish()
    {
        World.StartBridge();
        ConfigureServices();
        World.Step(10);
        Assert.Equal(["en-US", "en-US"], stored);
        stored.Clear();
    }
}
