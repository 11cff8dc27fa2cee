using Engine.Sound.Decoding;

namespace Engine.Sound;

/// <summary>
/// The samples of a clip. Those of a packaged file come piece by piece, on whichever thread asks for them, so that
/// a sound can begin long before its end is decoded.
/// </summary>
internal sealed class ClipData
{
    private const int FramesAtATime = 4096;

    /// <summary>Twelve seconds in stereo, which take 4 MB.</summary>
    private const int MostSamplesKept = 1 << 20;

    /// <summary>Far beyond full scale, and far from where sums overflow.</summary>
    private const float Loudest = 1000;

    private readonly Lock gate = new();
    private readonly Func<byte[]>? readFile;
    private SoundFile? file;

    /// <summary>The file of a streamed clip, which each playing and each round opens anew.</summary>
    private byte[]? streamed;
    private volatile bool isOpen;
    private volatile int readyFrames;
    private int isInBackground;

    public ClipData(int channels, int frequency, float[] samples)
    {
        (Channels, Frequency, Samples) = (channels, frequency, samples);
        readyFrames = Frames = samples.Length / channels;
        isOpen = true;
    }

    public ClipData(Func<byte[]> readFile) => this.readFile = readFile;

    /// <summary>From then on its format and its length are known. A file that can't be read has no frames.</summary>
    public bool IsOpen => isOpen;

    public int Channels { get; private set; } = 1;

    public int Frequency { get; private set; } = 1;

    public int Frames { get; private set; }

    public float[] Samples { get; private set; } = [];

    public int ReadyFrames => readyFrames;

    public bool IsComplete => isOpen && readyFrames == Frames;

    /// <summary>Whether it is too long to be decoded just for being played. Known once it is open.</summary>
    public bool IsStreamed => Samples.Length == 0 && (long)Frames * Channels > MostSamplesKept;

    /// <summary>Why the file couldn't be read to its end.</summary>
    public string? Error { get; set; }

    /// <summary>One sample that is no number would silence every effect behind it for good.</summary>
    public static float Sane(float sample) => float.IsNaN(sample) ? 0 : Math.Clamp(sample, -Loudest, Loudest);

    public ClipData Opened() => DecodedUpTo(0);

    public ClipData Completed() => DecodedUpTo(int.MaxValue);

    public ClipData DecodedUpTo(int frames)
    {
        while (!isOpen || readyFrames < Math.Min(frames, Frames))
        {
            lock (gate)
                DecodeMore();
        }

        return this;
    }

    /// <summary>Decodes as much as playing it needs.</summary>
    public void Prepare()
    {
        if (!Opened().IsStreamed)
            Completed();
    }

    public void PrepareInBackground()
    {
        if (!IsComplete && Interlocked.Exchange(ref isInBackground, 1) == 0)
            Task.Run(Prepare);
    }

    public SoundFile OpenFile() => SoundFile.Open(streamed ?? readFile!());

    private void DecodeMore()
    {
        try
        {
            if (!isOpen)
                Open();
            else if (readyFrames < Frames)
                ReadPiece();
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Error = error.Message;
            readyFrames = Frames;
        }

        isOpen = true;
        if (!IsComplete && !IsStreamed)
            return;
        file?.Dispose();
        file = null;
    }

    private void Open()
    {
        var bytes = readFile!();
        file = SoundFile.Open(bytes);
        Samples = file.Frames is null ? file.ReadToEnd() : [];
        (Channels, Frequency, Frames) = (file.Channels, file.Frequency, (int?)file.Frames ?? Samples.Length / file.Channels);
        readyFrames = Samples.Length / Channels;
        streamed = IsStreamed ? bytes : null;
    }

    private void ReadPiece()
    {
        if (Samples.Length == 0)
            Samples = new float[Frames * Channels];

        var wanted = Math.Min(FramesAtATime, Frames - readyFrames);
        var read = (file ??= OpenFile()).Read(Samples.AsSpan(readyFrames * Channels, wanted * Channels)) / Channels;
        readyFrames = read > 0 ? readyFrames + read : Frames;
    }
}
