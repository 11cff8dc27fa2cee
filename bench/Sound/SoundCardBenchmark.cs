using System.Collections;
using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Engine.Sound;
using Engine.Sound.Devices;
using Halix;
using Pivra;
using SDL;

namespace Bench.Sound;

/// <summary>The real sound card's way, with a file in the place of the loudspeaker.</summary>
public class SoundCardBenchmark
{
    private readonly string heardFile = Path.GetTempFileName();
    private World world = null!;
    private SoundCard card = null!;
    private AudioSource source = null!;
    private AudioManager audio = null!;
    private double longestFrame;

    [GlobalSetup]
    public void OpenCard()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heardFile);
        world = new World(new WorldSetup { Resources = AppResources.Load() });
        App.Start(world, AppResources.ListBlueprints());
        card = new SoundCard(world);
        audio = world.Instantiate(world.Resources.Load<Template>(ShellBlueprints.AudioManagerPath)!).GetComponent<AudioManager>()!;
        source = world.CreateObject("Source").AddComponent<AudioSource>(made => made.Clip = AudioClip.Create("Steady", 1, 1, SoundSystem.SampleRate));
        source.Clip!.SetData([0.5f]);
        world.RunFrame();
    }

    [GlobalCleanup]
    public void CloseCard()
    {
        card.Dispose();
        if (source.Loop)
        {
            var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(heardFile).AsSpan()).Trim(0f);
            Console.WriteLine($"// {heard.Count(0f)} of {heard.Length} samples were missing");
        }

        if (audio.IsMusicPlaying)
            Console.WriteLine($"// The longest frame took {1000 * longestFrame:F1} ms");
        File.Delete(heardFile);
        world.Dispose();
    }

    /// <summary>
    /// From the call, which a block makes at once, until the device has the sample. Begun right after the device was fed,
    /// this is the longest wait. The limiter adds 2 ms and the device's buffer 12; aim under 40 ms in all.
    /// </summary>
    [Benchmark]
    public void FirstSample()
    {
        source.Play();
        while (source.IsPlaying)
            Thread.Yield();
    }

    /// <summary>The figure is told at the end: no sample may be missing.</summary>
    [Benchmark]
    public void MainThreadStandsStill()
    {
        if (!source.Loop)
        {
            source.Loop = true;
            source.Play();
        }

        Thread.Sleep(200);
        world.RunFrame();
    }

    /// <summary>The figure is told at the end: the longest frame, with the very first, should be far under 16 ms.</summary>
    [Benchmark]
    public void LoadAndStartMusic()
    {
        world.Runner.StartRoutine(LoadAndPlay());
        for (var frame = 0; frame < World.FramesPerSecond; frame++)
        {
            var start = world.Clock.RealTime;
            world.RunFrame();
            longestFrame = Math.Max(longestFrame, world.Clock.RealTime - start);
            Thread.Sleep(16);
        }
    }

    private IEnumerator LoadAndPlay()
    {
        yield return null;
        yield return audio.DoChangeSoundCollections("Lobby");
        audio.PlayMusic();
    }
}
