/*
 * Checks the microphone controller's level, pitch and recordings against a device whose signal is
 * a function of time. The constructor plugs the device into the world's sound and builds the
 * controller on top, and stepping the world drives the capture. Listening and recording share that
 * one device, so many tests also check whether it is open afterwards. The completions field counts
 * how often a recording has reported its end.
 */
using Engine.Sound.Devices;
using Programming;

namespace Coding.Tests.Audio;

public sealed class MicrophoneTests : AppTest
{
    /// <summary>
    /// A constant signal, whose level of 49 serves as the known starting point, and none of whose
    /// samples is zero.
    /// </summary>
    private readonly FedMicrophone device = new() { Signal = _ => 0.1 };
    private readonly MicrophoneController microphone;
    private int completions;

    public MicrophoneTests()
    {
        World.Sound.Microphone.Device = device;
        microphone = new MicrophoneController(World.Runner, new EngineMicrophoneProvider(World.Sound.Microphone), new MicrophoneModel());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.01, 0)]
    [InlineData(0.05, 32)]
    [InlineData(0.2, 72)]
    [InlineData(0.5, 100)]
    public void The_level_follows_the_signal_also_where_the_capture_starts_over(double amplitude, int level)
    {
        microphone.SetListeningState(true);
        World.StepSeconds(0.5);
        Assert.Equal(49, microphone.Model.Volume);

        device.Signal = _ => amplitude;
        World.StepSeconds(0.2);

        // StepUntil looks for a level that differs and must find none, so the level has to hold
        // for the whole second.
        Assert.False(World.StepUntil(() => microphone.Model.Volume != level, seconds: 1));
    }

    [Theory]
    [InlineData(440, -24)]
    [InlineData(1000, 90)]
    [InlineData(0, 0)]
    public void The_pitch_is_that_of_the_strongest_tone(double hertz, int pitch)
    {
        // Adds a tone of three times the frequency at half the strength, which must not be taken
        // for the pitch. At 0 hertz both sines are 0, so that case is silence.
        device.Signal = time => 0.2 * Math.Sin(Math.Tau * hertz * time) + 0.1 * Math.Sin(Math.Tau * 3 * hertz * time);

        microphone.SetListeningState(true);
        World.StepSeconds(1.1);

        Assert.Equal(pitch, microphone.Model.Pitch);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_recording_ends_after_six_seconds_and_the_microphone_is_as_before(bool listens)
    {
        microphone.SetListeningState(listens);

        microphone.RecordForSeconds(() => completions++, loop: true);
        World.StepSeconds(5.9);
        // Listening reads as off while a recording runs, even if it was on before.
        Assert.Equal((true, false, 0), (microphone.IsRecording, microphone.IsListening, completions));
        World.StepSeconds(0.2);

        // At 6.1 seconds the recording is over, and the device stays open only if the controller
        // listened before.
        Assert.Equal((false, listens, listens, 1), (microphone.IsRecording, microphone.IsListening, device.IsOpen, completions));
        Assert.True(microphone.TryGetRecordedClip(out var clip));
        Assert.Equal((6, 28_000), (clip.Length, clip.Frequency));
    }

    [Fact]
    public void A_recording_that_is_stopped_completes_once_and_keeps_what_it_has()
    {
        microphone.RecordForSeconds(() => completions++, loop: false);
        World.StepSeconds(2.5);

        microphone.StopRecording();
        // Checked without a step, so the completion has to come from within StopRecording.
        Assert.Equal((1, false), (completions, device.IsOpen));
        // Goes past the six seconds at which the recording would have ended by itself, to show
        // that no second completion follows.
        World.StepSeconds(5);

        microphone.TryGetRecordedClip(out var clip);
        Assert.Equal(1, completions);
        Assert.Equal(2.5, microphone.RecordingLength, 0.001);
        // The signal is never zero, so the samples that are not zero are those captured: 2.5
        // seconds at 28,000 a second are 70,000.
        Assert.Equal(2.5, clip.GetData().Count(sample => sample != 0) / 28_000.0, 0.001);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whether_it_shall_listen_may_change_while_it_records(bool listensAfterwards)
    {
        microphone.SetListeningState(!listensAfterwards);
        microphone.RecordForSeconds(() => completions++, loop: false);
        World.StepSeconds(3);

        microphone.SetListeningState(true);
        // The last wish counts once the recording ends; until then neither call may cut it short.
        microphone.SetListeningState(listensAfterwards);
        World.StepSeconds(2.9);
        Assert.Equal((true, 0), (microphone.IsRecording, completions));
        World.StepSeconds(0.2);

        Assert.Equal((false, 1, listensAfterwards), (microphone.IsRecording, completions, device.IsOpen));
    }

    [Fact]
    public void A_recorded_clip_that_was_destroyed_is_none()
    {
        microphone.RecordForSeconds(null, loop: false);
        microphone.TryGetRecordedClip(out var clip);

        World.Destroy(clip);
        World.Step(2);

        Assert.Equal((false, "EmptyClip", false), (microphone.TryGetRecordedClip(out clip), clip.Name, device.IsOpen));
    }

    [Fact]
    public void Without_a_device_a_recording_takes_its_time_and_a_device_that_comes_later_is_heard()
    {
        World.Sound.Microphone.Device = null;
        microphone.SetListeningState(true);
        microphone.RecordForSeconds(() => completions++, loop: false);
        // The recording still completes after six seconds, but leaves no clip.
        World.StepSeconds(6.1);
        Assert.Equal((1, 0, false), (completions, microphone.Model.Volume, microphone.TryGetRecordedClip(out _)));

        World.Sound.Microphone.Device = device;
        World.StepSeconds(0.2);
        Assert.Equal(49, microphone.Model.Volume);
        microphone.Dispose();

        Assert.False(device.IsOpen);
    }
}
