namespace Programming;

internal sealed class WWWSpriteLoadOperation(string itemID, WebRequest www) : WWWLoadOperation<Sprite>(www)
{
    private Sprite? sprite;

    /// <summary>The same at each reading; none when what came is no picture.</summary>
    public override Sprite? Result => sprite ??= PixelTexture.Decode(Www.Bytes, itemID) is { } texture ? new Sprite(texture) : null;
}
