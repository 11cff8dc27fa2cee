using System.Runtime.InteropServices;
using SkiaSharp;
using Tool.Models.Rendering;
using Tool.Sounds;
using Tool.Sounds.Synthesis;

namespace Tool.Films;

/// <summary>Makes the pictures and the sound of a film, and a movie of them.</summary>
internal sealed class Shooting(Film film) : IDisposable
{
    public const int MostBytes = 4_000_000;

    private const int SoundBitsPerSecond = 48_000;

    /// <summary>Of ffmpeg's scale, on which more is worse: finer nobody would see, and coarser the pictures fall into blocks.</summary>
    private const int FinestGrain = 4;
    private const int CoarsestGrain = 12;

    private const float IrisSeconds = 0.35f;
    private const float Horizon = 0.66f;

    /// <summary>How coarsely each of the 64 frequencies of a block is kept. Scenery that is out of focus has only the low ones, and stays smooth.</summary>
    private static readonly string Coarseness = string.Join(',', Enumerable.Range(0, 64).Select(place => 1 + (int)(16 * float.Hypot(place % 8, place / 8))));

    private static readonly SKColor[] Room = [new(0xfff6ead0), new(0xffead6ae), new(0xffbb9866), new(0xffd2b484)];

    public SKBitmap Still(float time) => Bitmaps.Drawn((int)(Film.Width * Film.PixelsPerUnit), (int)(Film.Height * Film.PixelsPerUnit), canvas =>
    {
        canvas.Scale(Film.PixelsPerUnit);
        using var shades = SKShader.CreateLinearGradient(default, new SKPoint(0, Film.Height), Room, [0, Horizon, Horizon + 0.015f, 1], SKShaderTileMode.Clamp);
        using var room = new SKPaint { Shader = shades };
        canvas.DrawPaint(room);
        foreach (var actor in film.Cast.Values)
            actor.Draw(canvas, time);
    });

    public byte[] Thumbnail()
    {
        using var still = Still(film.Poster);
        using var small = Bitmaps.Drawn(Film.Width, Film.Height, canvas => canvas.Put(still, 0, 0, 1 / Film.PixelsPerUnit));
        return Encoded(small, SKEncodedImageFormat.Jpeg, 85);
    }

    /// <summary>Motion JPEG and MP3 in MP4, as fine as fits.</summary>
    /// <exception cref="FormatException">It doesn't fit without looking bad.</exception>
    public byte[] Movie(out int grain)
    {
        var frames = film.Moments.SelectMany(Frame).ToArray();
        for (grain = FinestGrain; grain <= CoarsestGrain; grain++)
        {
            if (Developed(frames, grain) is { Length: <= MostBytes } movie)
                return movie;
        }

        throw new FormatException($"{film.Id} doesn't fit into {MostBytes} bytes. Make it shorter or calmer.");
    }

    public void Dispose()
    {
        foreach (var actor in film.Cast.Values)
            actor.Dispose();
    }

    private static byte[] Encoded(SKBitmap picture, SKEncodedImageFormat format, int quality)
    {
        using var data = picture.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>A round hole in the black opens at the start, and shuts at the end.</summary>
    private byte[] Frame(float time)
    {
        using var frame = Still(time);
        var open = MathF.Min(time + 1f / Film.FramesPerSecond, film.Length - time) / IrisSeconds;
        if (open < 1)
        {
            var (middle, reach) = (new SKPoint(Film.Width / 2, Film.Height / 2), float.Hypot(Film.Width, Film.Height) / 2);
            using var canvas = new SKCanvas(frame);
            using var black = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = reach };
            canvas.Scale(Film.PixelsPerUnit);
            canvas.DrawCircle(middle, reach * (open + 0.5f), black);
        }

        return Encoded(frame, SKEncodedImageFormat.Png, 100);
    }

    private Wave Soundtrack()
    {
        var cues = film.Sounds.Select(cue =>
        {
            var sound = OggFile.Read(cue.File)[0] * cue.Volume;
            return (cue.Until - cue.From < sound.Seconds ? sound.Lasting(cue.Until - cue.From).Fade(0, 0.15) : sound).At(cue.From);
        });
        var mix = Wave.Mix(cues).Lasting(film.Length).Fade(0, IrisSeconds);
        return mix * Math.Min(0.8, 0.85 / mix.Peak);
    }

    private byte[] Developed(byte[] frames, int grain) => OutsideProgram.Convert(
        "ffmpeg",
        path =>
        {
            File.WriteAllBytes(path, frames);
            if (film.Sounds.Count > 0)
                File.WriteAllBytes(path + ".sound", MemoryMarshal.AsBytes(Soundtrack().Samples.AsSpan()));
        },
        (from, to) =>
        [
            "-v", "error", "-f", "png_pipe", "-framerate", $"{Film.FramesPerSecond}", "-i", from,
            .. film.Sounds.Count == 0 ? [] : new[] { "-f", "f32le", "-ar", $"{Wave.Rate}", "-ac", "1", "-i", from + ".sound", "-c:a", "libmp3lame", "-b:a", $"{SoundBitsPerSecond}" },
            "-c:v", "mjpeg", "-pix_fmt", "yuvj420p", "-q:v", $"{grain}", "-intra_matrix", Coarseness, "-bitexact", "-movflags", "+faststart", "-f", "mp4", to,
        ]);
}
