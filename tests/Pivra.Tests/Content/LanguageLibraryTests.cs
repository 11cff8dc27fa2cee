using System.IO.Compression;
using Cardboard;
using Engine.Drawing;
using Engine.Ui;
using Engine.Web;
using Halix;
using Tovmark.Localization;
using static Tovmark.Localization.ELanguage;
using static Tovmark.Localization.LanguageInformation.EState;
using Library = Tovmark.Localization.Localization;

namespace Pivra.Tests.Content;

public class LanguageLibraryTests : ContentTest
{
    private const string Server = "https://words.example/app/";

    public LanguageLibraryTests()
    {
        Source("languages/English.txt", "# A remark\nHello = Hello\nTwo lines = a = b\\nc\nFlag [Sprite] = en.svg");
        Source("languages/German.txt", "Hello = Hallo\nFlag [Sprite] = German/de.svg");
        Source("languages/en.svg", Drawing(8));
        Source("languages/German/de.svg", Drawing(16));
    }

    private static string Hello => TextLocaliser.GetLocalisedString("Hello");

    private string GermanBundle => Path.Combine(Streaming, "Localization/german.pivrabundle");

    [Fact]
    public void LabelsButtonsCopiesAndPicturesFollowTheLanguage()
    {
        Pack();
        var canvas = World.Canvas("Screen", CanvasOrder.Panels);
        var label = NewLabel().Saying("Hello");
        var button = canvas.Button("Greet", Sign.Tick).Saying("Hello");
        var flag = World.CreateObject("Flag").AddComponent<Image>();
        flag.Object.AddComponent<Flag>(picture => picture.Key = new LanguageKey("Flag"));
        Start();
        var copy = World.Instantiate(label.Object).GetComponent<Label>()!;
        Assert.Equal(("Hello", "Hello", 8), (label.Text, button.Caption().Text, flag.Sprite!.Texture.Width));

        Switch(German);

        Assert.Equal(("Hallo", "Hallo", "Hallo", 16), (label.Text, copy.Text, button.Caption().Text, flag.Sprite.Texture.Width));
        Assert.Equal("a = b\nc", label.Saying("Two lines").Text);
        Assert.False(Library.Get(English)!.Bundle!.IsLoaded);
    }

    [Fact]
    public void AMissingKeyChangesNothingAndIsRemembered()
    {
        Pack();
        Start();

        Assert.Equal("Hello", NewLabel().Saying("Hello").Saying("Nothing").Saying("Flag").Text);
        Assert.Equal("Hello\n\nHello", TextLocaliser.GetLocalisedString("Hello", "Nowhere", "Hello"));
        Assert.Equal(["Nothing", "Nowhere"], Library.MissedKeys);
    }

    [Theory]
    [InlineData(null, null)]
    [InlineData("other.txt", "{}")]
    [InlineData("Assets/Localization Data/German.txt", """{"_values": [""")]
    public void ABrokenLanguageLeavesThePresentOne(string? asset, string? text)
    {
        Pack();
        File.Delete(GermanBundle);
        if (asset is not null)
            File.WriteAllBytes(GermanBundle, BundleOf(asset, text!));
        Start();

        Switch(German);
        Assert.Equal((English, "Hello", false), (Library.CurrentLanguage, Hello, Library.IsChanging));

        Pack();
        Switch(German);
        Assert.Equal("Hallo", Hello);
    }

    [Fact]
    public void ASwitchDuringAnotherIsDropped_AsIsOneToALanguageNotListed()
    {
        Pack();
        var updates = new List<ELanguage>();
        Library.AddUpdateListener(() => updates.Add(Library.CurrentLanguage));
        Start();

        Library.SetLanguage(German);
        Switch(English);
        Switch(Thai);
        Switch(German);

        Assert.Equal([English, German, German], updates);
        Assert.Equal("Hallo", Hello);
    }

    [Fact]
    public void ANewerListIsKept_AndItsBundleIsUsedOnceItHasBeenDownloaded()
    {
        Pack(Server);
        var asked = new List<string>();
        World.Web.StandInFor("words.example", call =>
        {
            asked.Add(call.Url);
            return Task.FromResult(call.Url.EndsWith("/german")
                ? new WebAnswer(200, BundleOf("Assets/Localization Data/German.txt", """{"_values": [{"_key": "Hello", "_str": "Servus"}, {"_key": "Hello", "_str": "twice"}]}"""))
                : new WebAnswer(200, $$"""
                    {"_version": 2, "_useRemote": true, "_remoteUrl": "{{Server}}", "_information": [
                      {"_key": 15, "_usable": true, "_remoteVersion": 2}, {"_key": 8, "_usable": false}]}
                    """));
        });
        Start();
        Assert.Matches($"^{Server}Languages.txt[?]r=[0-9A-Za-z]{{32}}$", Assert.Single(asked));
        Assert.Equal([ExistsLocally, ExistsRemotely, NotAvailable], new[] { English, German, Danish }.Select(Library.GetLanguageState));

        Library.DownloadLanguage(German);
        World.Step(10);
        Assert.Equal((ExistsLocally, "Hello"), (Library.GetLanguageState(German), Hello));

        Restart();
        Start();
        Switch(German);
        Assert.Equal("Servus", Hello);

        // An update that leaves the server out.
        asked.Clear();
        Pack(languageVersion: 3);
        Restart();
        Start();
        Switch(German);
        Assert.Equal(("Hallo", 0), (Hello, asked.Count));

        Pack(Server);
        Restart();
        Array.ForEach(Directory.GetFiles(World.Folders.TemporaryCache, "*", SearchOption.AllDirectories), file => File.WriteAllText(file, "torn"));
        Start();
        Switch(German);
        Assert.Equal("Hallo", Hello);
    }

    [Fact]
    public void AStoredListThatIsBrokenCountsAsNone()
    {
        Pack();
        File.WriteAllText(Path.Combine(World.Folders.PersistentData, "Languages.txt"), """{"_version": 5, "_defaultLanguage": 15, "_inf""");
        Start();

        Assert.Equal("Hello", Hello);
    }

    private static byte[] BundleOf(string asset, string text)
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(asset).Open()))
            writer.Write(text);
        return bytes.ToArray();
    }

    private Label NewLabel() => World.CreateObject("Label").AddComponent<Label>();

    private void Switch(ELanguage language)
    {
        Library.SetLanguage(language);
        World.Step(10);
    }

    private sealed class Flag : LocalizedListener
    {
        protected override void OnLocalizedSpriteUpdated(Sprite? sprite) => GetComponent<Image>()!.Sprite = sprite;
    }
}
