/*
 * Decodes an MP3 held in memory by handing each request to NLayer's MpegFile; the length stays
 * unknown, so a caller reads until 0 comes back.
 */
using NLayer;

namespace Engine.Sound.Decoding;

internal sealed class Mp3File(byte[] bytes) : SoundFile
{
    private readonly MpegFile reader = new(new MemoryStream(bytes));

    public override int Channels => reader.Channels;

    public override int Frequency => reader.SampleRate;

    public override long? Frames => null;

    public override void Dispose() => reader.Dispose();

    protected override int Decode(Span<float> samples) => reader.ReadSamples(samples);
}
