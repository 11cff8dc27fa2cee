using Engine.Objects;
using Engine.Sound.Devices;
using static SDL.SDL3;

namespace Engine.Tests.Sound;

[Collection("SDL serves one thread at a time")]
public sealed class SoundCardTests : IDisposable
{
    /// <summary>A day of sound, of which the disk keeps nothing. At the end of its file the driver lets go of it, which a busy machine would live to see.</summary>
    private const long EndlessLength = 20_000_000_000;

    private readonly World world = TestWorld.Create();
    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("sound-");

    private string Microphone => Path.Combine(home.FullName, "microphone");

    public void Dispose()
    {
        world.Dispose();
        home.Delete(recursive: true);
    }

    /// <summary>Files stand in for loudspeaker and microphone.</summary>
    [Fact]
    public void A_paused_app_lets_go_of_the_microphone()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there are a process's open files listed.");
        using (var endless = File.Create(Microphone))
            endless.SetLength(EndlessLength);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_INPUT_FILE, Microphone);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, Path.Combine(home.FullName, "loudspeaker"));
        using var card = new SoundCard(world);
        Assert.False(IsInUse());

        world.Sound.Microphone.Start(loop: true, seconds: 1, frequency: 28_000);
        Assert.True(IsInUse());
        world.RaisePaused(true);
        Assert.False(IsInUse());
        world.RaisePaused(false);
        Assert.True(IsInUse());

        world.Sound.Microphone.Stop();
        Assert.False(IsInUse());
    }

    [Fact]
    public void Sound_comes_back_after_the_sound_server_has_restarted()
    {
        using var server = new SoundServer(home);
        server.Start();
        using var card = Join(server);
        Assert.True(world.StepUntil(() => server.IsInUse, seconds: 60));

        server.Stop();
        server.Start();
        Assert.True(world.StepUntil(() => server.IsInUse, seconds: 60));
    }

    /// <summary>As it does while another user is at the machine. The app would hang until they leave if it let go of it.</summary>
    [Fact]
    public void A_loudspeaker_that_only_falls_silent_is_kept()
    {
        using var server = new SoundServer(home);
        server.Start();
        using var card = Join(server);
        Assert.True(world.StepUntil(() => server.IsInUse, seconds: 60));
        var before = server.Streams;

        var silence = Task.Run(() => server.FallSilent(TimeSpan.FromSeconds(5)), TestContext.Current.CancellationToken);
        while (!silence.IsCompleted)
            world.Step();
        Assert.Equal(before, server.Streams);
    }

    /// <summary>Each call holds up a frame.</summary>
    [Fact]
    public void A_sound_server_that_stays_away_is_called_ever_more_rarely()
    {
        using var server = new SoundServer(home);
        server.Start();
        using var card = Join(server);
        server.Stop();

        var calls = server.CountCallsWhile(() =>
        {
            LetNoticeTheLoss(card);
            world.StepSeconds(600);
        });
        Assert.InRange(calls, 5, 50);
    }

    /// <summary>SDL learns of it on a thread of its own, for which the stepped clock doesn't wait.</summary>
    private void LetNoticeTheLoss(SoundCard card) =>
        SpinWait.SpinUntil(
            () =>
            {
                world.Step();
                return !card.IsPlaying;
            },
            TimeSpan.FromSeconds(30));

    private SoundCard Join(SoundServer server)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pulseaudio");
        SDL_setenv_unsafe("PULSE_SERVER", server.Address, 1);
        return new SoundCard(world);
    }

    private bool IsInUse() => Directory.EnumerateFiles("/proc/self/fd").Any(file => new FileInfo(file).LinkTarget == Microphone);
}
