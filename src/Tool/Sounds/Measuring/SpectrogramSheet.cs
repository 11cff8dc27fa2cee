using SkiaSharp;
using Tool.Sounds.Synthesis;
using static System.FormattableString;

namespace Tool.Sounds.Measuring;

/// <summary>Sounds to look at: time runs to the right, pitch rises by octaves, and the wave's outline lies below.</summary>
internal static class SpectrogramSheet
{
    private const int SheetWidth = 1600;
    private const int NameHeight = 20;
    private const int PitchHeight = 170;
    private const int OutlineHeight = 30;
    private const int CellHeight = NameHeight + PitchHeight + OutlineHeight;
    private const double Lowest = 60;
    private const double Highest = 12000;
    private const double Decibels = 65;

    private static readonly SKTypeface Letters = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", "Roboto-Medium.ttf"));

    public static byte[] Draw(Measurement[] sounds)
    {
        var columns = sounds.Any(sound => sound.Wave.Seconds > 20) ? 1 : 5;
        var width = SheetWidth / columns;
        using var sheet = new SKBitmap(SheetWidth, (sounds.Length + columns - 1) / columns * CellHeight);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(Letters, 14);
        using var white = new SKPaint { Color = SKColors.White };
        canvas.Clear(new SKColor(40, 40, 40));
        foreach (var (place, sound) in sounds.Index())
        {
            var (left, top) = (place % columns * width, place / columns * CellHeight + NameHeight);
            canvas.DrawText(Invariant($"{sound.Name}  {sound.Wave.Seconds:0.00} s"), left + 2, top - 5, SKTextAlign.Left, font, white);
            DrawWave(canvas, sound.Wave, left, top, width - 8);
            foreach (var pitch in (int[])[100, 1000, 5000])
                canvas.DrawRect(left, top + PitchHeight * (float)(Math.Log(Highest / pitch) / Math.Log(Highest / Lowest)), 6, 1, white);
        }

        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static void DrawWave(SKCanvas canvas, Wave wave, int left, int top, int width)
    {
        using var paint = new SKPaint();
        var (stretch, peak) = ((double)wave.Length / width, wave.Peak);
        for (var x = 0; x < width; x++)
        {
            var spectrum = new Spectrum(wave, (int)(x * stretch), order: wave.Seconds > 20 ? 13 : wave.Seconds > 0.6 ? 11 : 10);
            for (var y = 0; y < PitchHeight; y++)
            {
                paint.Color = Heat(1 + Loudness.Decibels(spectrum.Strongest(PitchAt(y + 1), PitchAt(y)).Strength / peak) / Decibels);
                canvas.DrawRect(left + x, top + y, 1, 1, paint);
            }

            var height = OutlineHeight * Enumerable.Range((int)(x * stretch), (int)stretch + 1).Max(i => Math.Abs(wave[i]) / (float)peak);
            paint.Color = SKColors.SkyBlue;
            canvas.DrawRect(left + x, top + PitchHeight + (OutlineHeight - height) / 2, 1, height, paint);
        }
    }

    private static double PitchAt(int y) => Highest * Math.Pow(Lowest / Highest, (double)y / PitchHeight);

    private static SKColor Heat(double level) => new(Shade(2.2 * level - 0.3), Shade(2.2 * level - 1.1), Shade(Math.Max(0.55 - 2 * Math.Abs(level - 0.28), 5 * level - 4.2)));

    private static byte Shade(double share) => (byte)(255 * Math.Clamp(share, 0, 1));
}
