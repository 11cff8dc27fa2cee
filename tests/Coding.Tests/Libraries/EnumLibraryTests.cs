/*
 * Checks how an enumeration is read from its enum.json and pictures, and what a failed lookup
 * leaves in the log. The first test loads a folder of its own; the second asks the shared
 * EnumLibrary.
 */
using Coding.Tests.Framework.Logging;
using Coding.Tests.Model;
using Engine.Drawing;
using Engine.Files;
using Kivo.Logger;
using Programming;

namespace Coding.Tests.Libraries;

public sealed class EnumLibraryTests : ProgramTest
{
    [Fact]
    public void Items_keep_their_order_and_show_what_pictures_there_are()
    {
        var folder = Path.Combine(World.Folders.PersistentData, "enums");
        // The keys are out of order on purpose: 1 to 3 is the range, while the items stay in file
        // order 3, 1, 2. Only "big" gets pictures in this folder, and "none" has no picture at
        // all.
        SafeFile.Write(folder + "/Sizes/enum.json", """{ "HasAudioPreview": true, "items": { "3": "big", "1": "/shapes/star", "2": "none" } }""");
        SafeFile.Write(folder + "/Sizes/big.png", new PixelTexture(7, 7).ToPng());
        SafeFile.Write(folder + "/Sizes/big-L.png", new PixelTexture(9, 7).ToPng());

        var sizes = CustomEnum.Load("/Sizes", new UrlLibraryAccess(new Uri(FileUrl.OfFolder(folder))))!;

        Assert.Equal((1, 3), (sizes.MinValue, sizes.MaxValue));
        var items = sizes.CreateSmallLibModel(ValueFlavour.Plain).SmallLibItems;
        Assert.Equal([(3, true), (1, true), (2, true)], items.Select(item => (item.FlavourDependentValueIndex, item.HasPreview)));
        // The widths tell the files apart: 7 is big.png and 9 is its landscape version, big-L.png.
        Assert.Equal((7, 9), (items[0].NormalIcon!.Texture.Width, sizes.GetLandscapeIcon(3)!.Texture.Width));
        // Without a landscape version the normal icon is used.
        Assert.Same(items[1].NormalIcon, sizes.GetLandscapeIcon(1));
        Assert.Same(SpriteRepo.Instance!.UnknownSprite, items[2].NormalIcon);
        sizes.Dispose();
        Assert.True(items[0].NormalIcon!.Texture.IsCondemned);
    }

    [Fact]
    [MayLog("CustomEnum")]
    public void A_missing_enumeration_is_looked_for_each_time()
    {
        var log = new RecordingAppender();
        LogManager.AddAppender(log);

        Assert.Null(EnumLibrary.Instance.GetEnum("Moods"));
        Assert.Null(EnumLibrary.Instance.GetEnum("/../IconLibrary"));
        Assert.Null(EnumLibrary.Instance.GetEnum("/None"));
        Assert.Null(EnumLibrary.Instance.GetEnum("/None"));

        // "Moods" lacks the leading slash and logs nothing, while "/None" is reported twice
        // because a failure is not remembered.
        Assert.Equal(
            ["/../IconLibrary", "/None", "/None"],
            log.Records.Select(record => record.Text.Split(':')[0].Replace("Bad enum definition ", "")));
    }
}
