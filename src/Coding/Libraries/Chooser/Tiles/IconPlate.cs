namespace Programming;

/// <summary>Shows a library's icon on white. Those for blocks are white themselves, and get a patch of paint behind them.</summary>
internal sealed class IconPlate : UiComponent
{
    private const int SamplesAcross = 16;
    private const float Pale = 0.85f;

    [Authored]
    public Image Picture { get; set; } = null!;

    [Authored]
    public Image Patch { get; set; } = null!;

    public void Show(Sprite? icon)
    {
        Picture.Sprite = icon;
        Picture.Enabled = icon is not null;
        Patch.Enabled = icon?.Texture is PixelTexture pixels && IsWhite(pixels);
    }

    protected override void OnCreated() => Show(null);

    private static bool IsWhite(PixelTexture pixels)
    {
        for (var i = 0; i < SamplesAcross * SamplesAcross; i++)
        {
            var color = pixels[i % SamplesAcross * pixels.Width / SamplesAcross, i / SamplesAcross * pixels.Height / SamplesAcross];
            if (color.A > 0.25f && MathF.Min(color.R, MathF.Min(color.G, color.B)) < Pale)
                return false;
        }

        return true;
    }
}
