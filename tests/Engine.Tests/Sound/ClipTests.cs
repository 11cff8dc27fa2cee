/*
 * Checks that clips are decoded from WAV, Ogg and MP3 files, hold their samples correctly and play
 * from packaged data. Playback is measured by an Ear attached to the world, while the plain
 * decoding tests compare samples or expect an error. Packaged clips are given as files or
 * functions that deliver bytes, and the tests watch that playing one does not leave it fully
 * decoded.
 */
using System.IO.Compression;
using Engine.Resources;
using Engine.Sound;
using Tests;

namespace Engine.Tests.Sound;

/// <summary>The files hold half a second of 440 Hz on the left and 880 Hz on the right, at half of full scale.</summary>
public sealed class ClipTests
{
    private static readonly string Files = Path.Combine(AppContext.BaseDirectory, "Sound", "Files");

    /// <summary>
    /// Empty, foreign and cut off at several depths, so that headers as well as sound data are
    /// missing.
    /// </summary>
    public static TheoryData<byte[]> BrokenFiles =>
    [
        Array.Empty<byte>(),
        "no sound at all"u8.ToArray(),
        Read("tones.wav")[..30],
        Read("tones.wav")[..80],
        Read("tones.ogg")[..2000],
        Read("tones.mp3")[..60],
        Read("endless.ogg"),
    ];

    [Fact]
    public void Reading_and_writing_go_on_at_the_start()
    {
        var clip = AudioClip.Create("", frames: 3, channels: 2, frequency: 6);
        var read = new float[8];

        clip.SetData([1, 2, 3, float.NaN], offsetFrames: 2);
        clip.GetData(read, offsetFrames: 2);

        // Frame 2 is the last, so writing fills samples 4 and 5 and goes on at 0 and 1, which
        // leaves 3, 0, 0, 0, 1, 2 with NaN stored as 0. Reading from sample 4 wraps in the same
        // way.
        Assert.Equal([1, 2, 3, 0, 0, 0, 1, 2], read);
        Assert.Equal(0.5f, clip.Length);
    }

    [Theory]
    [InlineData("tones.wav", 8_000, 0)]
    [InlineData("tones.ogg", 22_050, 0)]
    [InlineData("tones.mp3", 22_050, 0.1)]
    public void A_file_gives_its_sound(string file, int frequency, double padding)
    {
        using var world = TestWorld.Create();
        var request = world.Web.Get(new Uri(Path.Combine(Files, file)).AbsoluteUri).Send();
        world.Step();
        var clip = AudioClip.From(request);
        var ear = new Ear(world);

        world.CreateObject("").AddComponent<AudioSource>(made => made.Clip = clip).Play();
        ear.Listen(0.3, after: 0.1);

        Assert.Equal(("tones", 2, frequency), (clip.Name, clip.Channels, clip.Frequency));
        Assert.InRange(clip.Length, 0.5, 0.5 + padding);
        Assert.Equal(0.5, ear.LevelAt(440), 0.05);
        // 880 Hz is the right channel's tone, so exchanged channels would fail here and in the
        // line above.
        Assert.Equal(0, ear.LevelAt(880), 0.05);
    }

    [Theory]
    [MemberData(nameof(BrokenFiles), DisableDiscoveryEnumeration = true)]
    public void A_broken_file_is_an_error(byte[] file) => Assert.Throws<InvalidDataException>(() => AudioClip.Decode(file));

    [Fact]
    public async Task A_file_that_claims_to_end_before_its_last_packet_ends_there() =>
        Assert.Equal(100, (await Task.Run(() => AudioClip.Decode(Read("ends-early.ogg"))).WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken)).Frames);

    [Fact]
    public void A_packaged_clip_is_read_as_it_plays_and_plays_on_when_it_is_unloaded()
    {
        using var folder = new TemporaryFolder();
        File.Copy(Path.Combine(Files, "tones.ogg"), Path.Combine(folder.Path, "tones.ogg"));
        var resources = new ResourceLibrary();
        resources.AddFolder(folder.Path);
        using var world = TestWorld.Create();
        var ear = new Ear(world);
        var clip = resources.Load<AudioClip>("tones")!;

        world.CreateObject("").AddComponent<AudioSource>(made => made.Clip = clip).Play();
        ear.Listen(0.1);
        Assert.False(clip.IsLoaded);
        // Unloading in the middle of playing must not cut the sound: it still lasts its full half
        // second.
        clip.Unload();

        Assert.Equal(0.5, ear.GoOn(1).Duration, 0.01);
        // After the unloading GetData has to bring the samples back, equal to a direct decoding.
        Assert.Equal(AudioClip.Decode(Read("tones.ogg")).GetData(), clip.GetData());
    }

    [Fact]
    public void A_long_packaged_clip_sounds_round_after_round_without_staying_decoded()
    {
        // Twelve seconds of a tone, and one of silence.
        using var world = TestWorld.Create();
        var clip = AudioClip.Packaged(() => Read("long.ogg"), "Music");
        world.CreateObject("").AddComponent<AudioSource>(made => (made.Clip, made.Loop) = (clip, true)).Play();

        // A round lasts 13 seconds, so 33 seconds end 7 seconds into the third one. Listening for
        // 4.9 more stays just inside the tone, which ends at 12.
        world.StepSeconds(33);
        var ear = new Ear(world);
        Assert.Equal(0.25, ear.Listen(4.9).LevelAt(440), 0.01);
        // Starts at 12.2 seconds of the round, so the next round's tone comes 0.8 later.
        Assert.Equal(0.8, ear.Listen(2, after: 0.3).FirstSound, 0.01);
        Assert.InRange(ear.Steepest, 0, 0.02);
        Assert.False(clip.IsLoaded);
    }

    [Fact]
    public void A_bundle_has_sounds_which_outlive_it()
    {
        using var world = TestWorld.Create();
        var path = Path.Combine(world.Folders.TemporaryCache, "sounds");
        ZipFile.CreateFromDirectory(Files, path);
        var request = world.Bundles.LoadFromFile(path);
        world.Step();

        var clip = request.Bundle!.Load<AudioClip>("tones.mp3")!;
        request.Bundle.Unload(withLoadedAssets: false);

        // The samples are asked for only after the bundle is gone.
        Assert.Equal(AudioClip.Decode(Read("tones.mp3")).GetData(), clip.GetData());
    }

    [Fact]
    public void A_packaged_clip_that_is_broken_ends_at_once_with_an_error()
    {
        using var world = TestWorld.Create();
        // Looping matters here: a clip that can't be decoded must end its source instead of being
        // tried again each round, and the error names the clip.
        var source = world.CreateObject("").AddComponent<AudioSource>(made => (made.Clip, made.Loop) = (AudioClip.Packaged(() => [1, 2], "Bang"), true));

        source.Play();
        world.Step();

        Assert.False(source.IsPlaying);
        Assert.Contains("'Bang'", Assert.Single(world.TakeErrors()).Text);
    }

    private static byte[] Read(string file) => File.ReadAllBytes(Path.Combine(Files, file));
}
