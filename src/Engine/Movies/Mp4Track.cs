namespace Engine.Movies;

/// <summary>The pictures or the sound of an MP4 file: samples, which lie in chunks anywhere in it.</summary>
internal sealed class Mp4Track(Mp4Box file, Mp4Box media)
{
    public const string Jpeg = "Motion JPEG";
    public const string Mp3 = "MP3";

    /// <summary>Hours of film. A few bytes can claim billions.</summary>
    private const int MostSamples = 1 << 20;

    /// <summary>"vide", "soun" or something that isn't played.</summary>
    public string Kind => media["hdlr"].Letters(8);

    /// <summary><see cref="Jpeg"/>, <see cref="Mp3"/>, or what the file calls another.</summary>
    public string Codec => Tables["stsd"].Children(from: 8).FirstOrDefault() switch
    {
        { Type: "jpeg" } => Jpeg,
        { Type: ".mp3" } => Mp3,
        { Type: "mp4v" } entry when ObjectType(entry, ownBytes: 78) == 0x6C => Jpeg,
        { Type: "mp4a" } entry when ObjectType(entry, ownBytes: 28) is 0x69 or 0x6B => Mp3,
        var entry => $"'{entry.Type}'",
    };

    private Mp4Box Tables => media["minf"]["stbl"];

    public List<ReadOnlyMemory<byte>> ReadSamples()
    {
        var (sizes, runs, narrow) = (Tables["stsz"], Tables["stsc"], Tables.Find("stco"));
        var (chunks, commonSize, count) = (narrow ?? Tables["co64"], sizes.Number(4), sizes.Number(8));
        if (count > MostSamples)
            throw new InvalidDataException($"The movie is too long: a track has more than {MostSamples} samples.");

        var samples = new List<ReadOnlyMemory<byte>>();
        for (long chunk = 0, run = 0; samples.Count < count; chunk++)
        {
            // A run tells how many samples each chunk holds, from one on; chunks count from 1 there.
            if (run + 1 < runs.Number(4) && runs.Number(8 + 12 * (run + 1)) <= chunk + 1)
                run++;

            var at = narrow is null ? chunks.LongNumber(8 + 8 * chunk) : chunks.Number(8 + 4 * chunk);
            for (var left = runs.Number(12 + 12 * run); left > 0 && samples.Count < count; left--)
            {
                var size = commonSize > 0 ? commonSize : sizes.Number(12 + 4 * samples.Count);
                samples.Add(file.Slice(at, size));
                at += size;
            }
        }

        return samples;
    }

    /// <summary>The second at which each sample is over.</summary>
    public double[] ReadEnds(int count)
    {
        var (header, runs, ends) = (media["mdhd"], Tables["stts"], new double[count]);
        double ticksPerSecond = header.Number(header.Byte(0) == 1 ? 20 : 12);
        if (ticksPerSecond == 0)
            throw new InvalidDataException("The movie is broken: its time has no scale.");

        for (long run = 0, sample = 0, ticks = 0; sample < count; run++)
        {
            for (var left = runs.Number(8 + 8 * run); left > 0 && sample < count; left--)
                ends[sample++] = (ticks += runs.Number(12 + 8 * run)) / ticksPerSecond;
        }

        return ends;
    }

    /// <summary>The codec of an MPEG-4 entry is the first byte of the second of two nested descriptors.</summary>
    private static int ObjectType(Mp4Box entry, int ownBytes)
    {
        var stream = (entry with { Body = entry.Slice(ownBytes, entry.Body.Length - ownBytes) })["esds"];
        var at = BodyOf(4) + 2;
        var flags = stream.Byte(at++);
        at += (flags & 0x80) != 0 ? 2 : 0;
        at += (flags & 0x40) != 0 ? 1 + stream.Byte(at) : 0;
        at += (flags & 0x20) != 0 ? 2 : 0;
        return stream.Byte(BodyOf(at));

        // After its tag comes its length, in bytes of which all but the last have their top bit set.
        int BodyOf(int descriptor)
        {
            while (stream.Byte(++descriptor) >= 0x80)
            {
            }

            return descriptor + 1;
        }
    }
}
