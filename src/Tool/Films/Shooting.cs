using System.Runtime.InteropServices;
using SkiaSharp;
using Tool.Models.Rendering;
using Tool.Sounds;
using Tool.Sounds.Synthesis;

namespace Tool.Films;

/// <summary>Makes the pictures and the sound of a film, and a movie of them.</summary>
internal sealed class Shooting(Film film) : IDisposable
{
    public const int MostBytes = 1_500_000;

    private const int SoundBitsPerSecond = 48_000;

    /// <summary>For the tables of the file.</summary>
    private const int SpareBytes = 10_000;

    private const int WorstQuality = 35;
    private const float IrisSeconds = 0.35f;
    private const float Horizon = 0.66f;

    private static readonly SKColor[] Room = [new(0xfff6ead0), new(0xffead6ae), new(0xffbb9866), new(0xffd2b484)];

    public SKBitmap Still(float time) => Bitmaps.Drawn(Film.Width, Film.Height, canvas =>
    {
        using var shades = SKShader.CreateLinearGradient(default, new SKPoint(0, Film.Height), Room, [0, Horizon, Horizon + 0.015f, 1], SKShaderTileMode.Clamp);
        using var room = new SKPaint { Shader = shades };
        canvas.DrawPaint(room);
        foreach (var actor in film.Cast.Values)
            actor.Draw(canvas, time);
    });

    public byte[] Thumbnail()
    {
        using var still = Still(film.Poster);
        return Jpeg(still, 85);
    }

    /// <summary>Motion JPEG and MP3 in MP4, as fine as fits.</summary>
    /// <exception cref="FormatException">It doesn't fit without looking bad.</exception>
    public byte[] Movie(out int quality)
    {
        var frames = film.Moments.Select(Frame).ToList();
        var room = MostBytes - SpareBytes - film.Length * SoundBitsPerSecond / 8;
        List<byte[]> pictures = [];
        for (quality = 85; quality >= WorstQuality; quality -= 3)
        {
            var tried = quality;
            pictures = frames.ConvertAll(frame => Jpeg(frame, tried));
            if (pictures.Sum(picture => picture.Length) <= room)
                break;
        }

        frames.ForEach(frame => frame.Dispose());
        return quality >= WorstQuality ? Mux(pictures) : throw new FormatException($"{film.Id} doesn't fit into {MostBytes} bytes. Make it shorter or calmer.");
    }

    public void Dispose()
    {
        foreach (var actor in film.Cast.Values)
            actor.Dispose();
    }

    private static byte[] Jpeg(SKBitmap picture, int quality)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, quality);
        return data.ToArray();
    }

    /// <summary>A round hole in the black opens at the start, and shuts at the end.</summary>
    private SKBitmap Frame(float time)
    {
        var frame = Still(time);
        var open = MathF.Min(time + 1f / Film.FramesPerSecond, film.Length - time) / IrisSeconds;
        if (open >= 1)
            return frame;

        var (middle, reach) = (new SKPoint(Film.Width / 2, Film.Height / 2), float.Hypot(Film.Width, Film.Height) / 2);
        using var canvas = new SKCanvas(frame);
        using var black = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = reach };
        canvas.DrawCircle(middle, reach * (open + 0.5f), black);
        return frame;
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

    private byte[] Mux(List<byte[]> pictures) => OutsideProgram.Convert(
        "ffmpeg",
        path =>
        {
            File.WriteAllBytes(path, [.. pictures.SelectMany(picture => picture)]);
            if (film.Sounds.Count > 0)
                File.WriteAllBytes(path + ".sound", MemoryMarshal.AsBytes(Soundtrack().Samples.AsSpan()));
        },
        (from, to) =>
        [
            "-v", "error", "-f", "mjpeg", "-framerate", $"{Film.FramesPerSecond}", "-i", from,
            .. film.Sounds.Count == 0 ? [] : new[] { "-f", "f32le", "-ar", $"{Wave.Rate}", "-ac", "1", "-i", from + ".sound", "-c:a", "libmp3lame", "-b:a", $"{SoundBitsPerSecond}" },
            "-c:v", "copy", "-bitexact", "-movflags", "+faststart", "-f", "mp4", to,
        ]);
}
