extern alias Packing;

using Halix;
using Packing::Packer;

namespace Pivra.Tests.Content;

public class PackerTests : ContentTest
{
    [Fact]
    public void TheBuildIdFollowsTheContent_AndOnlyWhatHasChangedIsWritten()
    {
        var hint = Source("bundles/hints/a.txt", "one");
        var first = PackedInformation().buildID;
        var icons = Path.Combine(Streaming, "Android/uifreeplayicons.pivrabundle");
        File.SetLastWriteTime(icons, new DateTime(2001, 1, 1));

        File.WriteAllText(hint, "two");
        Assert.NotEqual(first, PackedInformation().buildID);
        File.WriteAllText(hint, "one");
        Assert.Equal(first, PackedInformation().buildID);
        File.Delete(hint);
        Pack();

        Assert.Equal(2001, File.GetLastWriteTime(icons).Year);
        Assert.Empty(Directory.GetFiles(Streaming, "hints*", SearchOption.AllDirectories));
    }

    [Fact]
    public void AMarkedFolderIsABundleOfItsOwn_WhichARecordBesideItCanName()
    {
        Source("bundles/activities/Cat/a.json", """{"_uiAssetBundleTag": "./Pictures", "_description": "./Pictures"}""");
        Source("bundles/activities/Cat/Pictures.bundle/tile.svg", Drawing(8));
        Source("bundles/blocks/Cat.bundle/Purr/compositeBlock.json", "{}");

        var blocks = Assert.Single(PackedInformation().blockBundles);

        Assert.Equal(("Cat", "blocks/cat"), (blocks.topFolder, blocks.bundleName));
        Assert.Equal(["Assets/blocks/Cat/Purr/compositeBlock.json"], Bundle("blocks/cat").AssetPaths);
        Assert.Equal(["Assets/activities/Cat/Pictures/tile.svg"], Bundle("activities/cat/pictures").AssetPaths);
        Assert.Equal(["Assets/activities/Cat/a.json"], Bundle("activities").AssetPaths);
        Assert.Equal("""{"_uiAssetBundleTag": "activities/cat/pictures", "_description": "./Pictures"}""", Bundle("activities").Load<Engine.Resources.TextResource>("a")!.Text);
    }

    [Theory]
    [InlineData("languages/English.txt", "A = a\nno sign", "English.txt(2)")]
    [InlineData("languages/English.txt", "A = a\n\nA = b", "English.txt(3)")]
    [InlineData("languages/English.txt", "A [Sprite] = none.svg", "English.txt(1)")]
    [InlineData("languages/Elvish.txt", "", "Elvish.txt")]
    [InlineData("bundles/uifreeplayicons/needs.txt", "nothing", "uifreeplayicons")]
    public void ASourceThatMakesNoSenseIsNamed(string path, string text, string place)
    {
        Source(path, text);

        Assert.EndsWith(place, Assert.Throws<ContentException>(() => Pack()).Place);
    }

    [Fact]
    public void LanguagesComeOnlyByHttps() => Assert.Throws<ContentException>(() => Pack("http://words.example/"));

    private AssetBundleInformation PackedInformation()
    {
        Pack();
        return DataStorage.LoadFile<AssetBundleInformation>(Path.Combine(Streaming, "AssetBundleInformation.txt"))!;
    }

    private Engine.Bundles.AssetBundle Bundle(string name)
    {
        var request = World.Bundles.LoadFromFile($"{Streaming}/Android/{name}.pivrabundle");
        World.Step();
        return request.Bundle!;
    }
}
