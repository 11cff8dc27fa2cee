using ZXing;
using ZXing.QrCode;
using ZXing.QrCode.Internal;

namespace Engine.Drawing;

public static class QrCode
{
    /// <summary>Black on white, with the strongest error correction. It is larger than asked only when the text needs more pixels.</summary>
    public static PixelTexture Draw(string text, int width, int height)
    {
        var options = new QrCodeEncodingOptions { Width = width, Height = height, ErrorCorrection = ErrorCorrectionLevel.H, CharacterSet = "UTF-8" };
        var dots = new BarcodeWriterPixelData { Format = BarcodeFormat.QR_CODE, Options = options }.Encode(text);

        var pixels = new Color[dots.Width * dots.Height];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = dots[i % dots.Width, dots.Height - 1 - i / dots.Width] ? Color.Black : Color.White;

        var texture = new PixelTexture(dots.Width, dots.Height, "QR code") { IsSmoothed = false };
        texture.SetPixels(pixels);
        return texture;
    }
}
