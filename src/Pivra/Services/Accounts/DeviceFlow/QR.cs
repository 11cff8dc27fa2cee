namespace Kivo.Accounts;

public static class QR
{
    public static PixelTexture Encode(int width, int height, string data) => QrCode.Draw(data, width, height);
}
