/*
 * Decodes a WAV held in memory with NAudio: the reader gives the format, and a sample provider on
 * top of it turns the data into floats as Decode asks.
 */
using NAudio.Wave;

namespace Engine.Sound.Decoding;

internal sealed class WavFile : SoundFile
{
    private readonly WaveFileReader reader;
    private readonly ISampleProvider samples;

    public WavFile(byte[] bytes)
    {
        reader = new WaveFileReader(new MemoryStream(bytes));
        // An encoding that can't be converted throws here, still within Open, which reports it as
        // InvalidDataException.
        samples = reader.ToSampleProvider();
    }

    public override int Channels => reader.WaveFormat.Channels;

    public override int Frequency => reader.WaveFormat.SampleRate;

    /// <summary>Programs that write while they record leave a wrong length in the header.</summary>
    public override long? Frames => null;

    public override void Dispose() => reader.Dispose();

    protected override int Decode(Span<float> into) => samples.Read(into);
}
