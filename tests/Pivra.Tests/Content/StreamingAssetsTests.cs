using Engine.Drawing;
using Engine.Files;
using Halix;

namespace Pivra.Tests.Content;

public class StreamingAssetsTests : ContentTest
{
    [Fact]
    public void AFileIsReadAtOnceOrLater()
    {
        SafeFile.Write(Path.Combine(Streaming, "My things/list.json"), "[1, 2]");
        SafeFile.Write(Path.Combine(Streaming, "My things/dot.svg"), Drawing(8));
        Sprite? sprite = null;

        StreamingAssets.GetSpriteAsync(StreamingAssets.GetUri("My things/dot.svg"), read => sprite = read);
        World.Step();

        Assert.Equal((8, 3f), (sprite!.Texture.Width, sprite.PixelsPerUnit));
        Assert.Equal([1, 2], StreamingAssets.DeserializeJson<int[]>(StreamingAssets.GetUri("My things/list.json"))!);
        Assert.Equal([StreamingAssets.GetUri("My things/")], StreamingAssets.GetDirectories(StreamingAssets.GetBaseUri()));
    }

    [Fact]
    public void WrongPathsFailAtOnce()
    {
        Assert.Throws<FormatException>(() => StreamingAssets.GetFileBytes(StreamingAssets.GetUri("BlockHelp/")));
        Assert.Throws<FormatException>(() => StreamingAssets.DeserializeJson<int>(StreamingAssets.GetUri("a.JSON")));
        Assert.Throws<FormatException>(() => StreamingAssets.GetDirectories(StreamingAssets.GetUri("BlockHelp")));
        Assert.Throws<IOException>(() => StreamingAssets.GetText(StreamingAssets.GetUri("missing.txt")));
    }
}
