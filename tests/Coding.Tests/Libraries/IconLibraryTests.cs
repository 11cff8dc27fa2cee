/*
 * Checks how icons are found by id in a library of JSON lists and pictures, and by file name in a
 * block's own folder. An icon that cannot be loaded becomes the UnknownSprite of SpriteRepo. The
 * log is recorded from the constructor on, so tests can also compare the complaints.
 */
using Coding.Tests.Framework.Logging;
using Coding.Tests.Model;
using Engine.Drawing;
using Engine.Files;
using Kivo.Logger;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Libraries;

public sealed class IconLibraryTests : ProgramTest
{
    private readonly RecordingAppender log = new();

    public IconLibraryTests() => LogManager.AddAppender(log);

    [Fact]
    [MayLog("IconLibrary")]
    public void A_library_among_the_apps_data_stands_in_for_the_shipped_one()
    {
        Write("library.json", """{ "categories": ["birds", "none"] }""");
        Write("birds/category.json", """{ "items": ["owl", "tit"] }""");
        Write("birds/owl.png", new PixelTexture(3, 2).ToPng());
        // The files have to be in place before Initialize, and a library of its own keeps the test
        // off the shared Instance.
        var library = new IconLibrary();
        library.Initialize(null!);

        // The category "none" has no category.json; it stays in the list with no items and is
        // reported in the log.
        Assert.Equal([2, 0], library.IconBigLibrary().Categories.Select(category => category.ItemCount));
        Assert.Contains("Bad icon library category: none", log.Records.Select(record => record.Text));
        Assert.Equal(3, library.Load("/birds/owl", fallbackSprite: null)!.Texture.Width);
        // Names are drawn from the lists, so "tit" appears although it has no picture. If both are
        // equally likely, thirty draws miss one of them about once in 537 million runs.
        Assert.Equal(["/birds/owl", "/birds/tit"], Enumerable.Range(0, 30).Select(_ => library.RandomIconName()).Distinct().Order());
    }

    [Theory]
    [InlineData("cat", "Icon path is malformed: 'cat.png'")]
    [InlineData("/../../secret", "Icon path is malformed: '/../../secret.png'")]
    [MayLog("UrlLibraryAccess")]
    public void What_is_no_id_loads_nothing(string id, string error)
    {
        // Both ids end up with exactly one leading slash: "cat" becomes "/cat" and "/../../secret"
        // stays as it is.
        var block = new PCompositeBlockDefinition { iconFilePath = "/" + id.TrimStart('/'), resourceScope = new ResourceScope() };

        Assert.Same(SpriteRepo.Instance!.UnknownSprite, IconLibrary.Instance.Load(id, fallbackSprite: null));
        // The log is compared before the block's icon is asked for, so only the first lookup
        // counts here.
        Assert.Equal([error], log.Records.Select(record => record.Text));
        Assert.Same(SpriteRepo.Instance.UnknownSprite, CompositeBlockIcons.GetCompositeSprite(block));
    }

    [Fact]
    [MayLog("CompositeBlockIcons")]
    public void A_block_can_have_a_picture_in_its_folder()
    {
        var folder = new ProjectFolderCompositeBlockFolder(new ProjectFolder(World.Folders.PersistentData, SaveStrategy.NormalSave), "block");
        folder.SaveBinaryData("icon.png", new PixelTexture(5, 5).ToPng());
        folder.SaveText("text.png", "no picture");
        var block = new PCompositeBlockDefinition { iconFilePath = "icon.png", folder = folder, resourceScope = new ResourceScope() };

        Assert.Equal(5, CompositeBlockIcons.GetCompositeSprite(block)!.Texture.Width);
        // Three ways to fail: a file that is no picture, a file that does not exist, and a path
        // that leads out of the folder.
        foreach (var missing in new[] { "text.png", "none.png", "../metadata.json" })
        {
            // The same block is used again with another path, so its earlier sprite must not be
            // returned for the new one.
            block.iconFilePath = missing;
            Assert.Same(SpriteRepo.Instance!.UnknownSprite, CompositeBlockIcons.GetCompositeSprite(block));
        }
    }

    private static void Write(string path, string text) => SafeFile.Write(PathOf(path), text);

    private static void Write(string path, byte[] bytes) => SafeFile.Write(PathOf(path), bytes);

    private static string PathOf(string path) => UrlUtil.DocFolderPath.Combine("IconLibrary/" + path).AbsoluteDiskPath;
}
