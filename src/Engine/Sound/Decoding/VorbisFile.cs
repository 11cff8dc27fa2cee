/*
 * Decodes the first stream of an Ogg file with NVorbis. The constructor reads the format from the
 * first packet and the length from the container, so opening a file needs no decoder; the first
 * Decode builds it. The decoder gets its packets through a wrapper that removes their positions,
 * and samplesLeft ends the sound in their place.
 */
using NVorbis;
using NVorbis.Contracts;
using NVorbis.Ogg;
using IPacketProvider = NVorbis.Contracts.IPacketProvider;

namespace Engine.Sound.Decoding;

internal sealed class VorbisFile : SoundFile
{
    /// <summary>The byte 1 and "vorbis", lowest first.</summary>
    private const ulong FirstHeader = 0x73_69_62_72_6F_76_01;

    private readonly ContainerReader container;
    private readonly IPacketProvider stream;
    private StreamDecoder? decoder;
    private long samplesLeft;

    public VorbisFile(byte[] bytes)
    {
        IPacketProvider? packets = null;
        // The first stream found is kept. For a later one the comparison is false, which turns it
        // down.
        container = new ContainerReader(new MemoryStream(bytes), closeOnDispose: true) { NewStreamCallback = found => (packets ??= found) == found };
        if (!container.TryInit() || packets is null)
            throw new InvalidDataException("The Ogg file holds no stream.");

        // Setting up the decoder takes milliseconds, so the format is read here: it follows the name and the version.
        var first = packets.PeekNextPacket();
        // 56 bits are seven bytes: the 1 and the six letters.
        if (first.ReadBits(56) != FirstHeader)
            throw new InvalidDataException("The Ogg file holds no Vorbis.");

        first.SkipBits(32);
        (Channels, Frequency) = ((int)first.ReadBits(8), (int)first.ReadBits(32));
        // Peeking leaves the packet in the queue, so the decoder meets the same one and has to
        // find it unread.
        first.Reset();
        stream = new PacketsWithoutPositions(packets);
        Frames = packets.GetGranuleCount();
        // Counts single samples, not frames: 44,100 frames in stereo give 88,200.
        samplesLeft = Frames.Value * Channels;
    }

    public override int Channels { get; }

    public override int Frequency { get; }

    public override long? Frames { get; }

    public override void Dispose()
    {
        decoder?.Dispose();
        container.Dispose();
    }

    protected override int Decode(Span<float> samples)
    {
        // The smaller number is taken as a long, so the cast always fits. Once samplesLeft is 0
        // nothing more is asked for, and the 0 that comes back tells Read's caller that the sound
        // is over.
        var count = (decoder ??= new StreamDecoder(stream)).Read(samples, 0, (int)Math.Min(samples.Length, samplesLeft));
        samplesLeft -= count;
        return count;
    }

    /// <summary>The decoder spins for ever when the last packet claims to end before it begins. So it isn't told, and the end is cut here.</summary>
    private sealed class PacketsWithoutPositions(IPacketProvider packets) : IPacketProvider
    {
        public bool CanSeek => false;

        public int StreamSerial => packets.StreamSerial;

        public IPacket GetNextPacket() => WithoutPosition(packets.GetNextPacket());

        public IPacket PeekNextPacket() => WithoutPosition(packets.PeekNextPacket());

        public long GetGranuleCount() => packets.GetGranuleCount();

        public long SeekTo(long granulePos, int preRoll, GetPacketGranuleCount getPacketGranuleCount) => throw new NotSupportedException();

        private static IPacket WithoutPosition(IPacket packet)
        {
            // Changes the packet itself, not a copy. Null and other kinds of packet pass through
            // as they are.
            if (packet is DataPacket data)
                data.GranulePosition = null;
            return packet;
        }
    }
}
