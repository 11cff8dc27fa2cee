using Kivo.Core;
using ZXing;

namespace Kivo.ProximityService;

public sealed class Reader : IReader
{
    private readonly BarcodeReaderGeneric decoder = new() { AutoRotate = true, Options = { TryInverted = true, TryHarder = false, PossibleFormats = [BarcodeFormat.QR_CODE] } };

    private Frame? kept;

    public void SetData(Color[] pixels, int width, int height) => kept = new Frame(pixels, width, height);

    public void Scan(Action<Result?> callback, CancellationToken token)
    {
        // Let go of here, not by the worker: after its callback the next frame may be kept already.
        (var frame, kept) = (kept, null);
        if (token.IsCancellationRequested)
            callback(null);
        else
            ThreadDispatcher.RunAsync(() => callback(frame is null || token.IsCancellationRequested ? null : Decode(frame)));
    }

    private Result? Decode(Frame frame)
    {
        try
        {
            lock (decoder)
                return decoder.Decode(frame.ToLuminance());
        }
        catch (Exception)
        {
            // The decoder throws all kinds on pictures that it can make nothing of.
            return null;
        }
    }

    private sealed record Frame(Color[] Pixels, int Width, int Height)
    {
        /// <summary>The decoder wants the top row first.</summary>
        public RGBLuminanceSource ToLuminance()
        {
            var rgb = new byte[Width * Height * 3];
            for (var i = 0; i < Width * Height; i++)
                (rgb[3 * i], rgb[3 * i + 1], rgb[3 * i + 2], _) = Pixels[(Height - 1 - i / Width) * Width + i % Width].ToBytes();
            return new RGBLuminanceSource(rgb, Width, Height, RGBLuminanceSource.BitmapFormat.RGB24);
        }
    }
}
