/*
 * Checks that a project's use of microphone and volume ends with the project, and that undo and
 * redo can be heard. The constructor puts in a fed microphone and an Ear on the world's sound;
 * tests then run projects, and measure what is audible over a span of the world's time or ask
 * whether the microphone is open.
 */
using System.Numerics;
using Engine.Sound.Devices;
using Programming;
using Programming.Persistence;
using Tests;

namespace Pivra.Tests.Host;

/// <summary>What one project does to sound and microphone, and the next one must not notice.</summary>
public sealed class ProjectSoundTests : BridgeTest
{
    private readonly Ear ear;
    /// <summary>
    /// A faint tone of 500 Hz with amplitude 0.03.
    /// </summary>
    private readonly FedMicrophone microphone = new() { Signal = time => 0.03 * Math.Sin(Math.Tau * 500 * time) };

    public ProjectSoundTests()
    {
        World.Sound.Microphone.Device = microphone;
        ear = new Ear(World);
    }

    private static AudioPlaybackEngine Player => AudioPlaybackEngine.Instance!;

    [Fact]
    public void The_microphone_is_off_once_the_child_has_left_the_project_that_listens()
    {
        var canvas = CanvasOf("Start");
        // A data block lying loose on the canvas, in no strip, is enough to open the microphone.
        canvas.positionedDataBlocks.Add(new Positioned<PDataBlock>(new PDataBlock("MicrophoneLevel"), new Vector2(-3, 0)));
        Enter(ProgramOn(canvas));
        Assert.True(microphone.IsOpen);

        Leave();

        Assert.False(microphone.IsOpen);
    }

    /// <summary>
    /// The program sets its volume to 0, once in general and once for channel 2 alone; the test
    /// tone is played on the same channel.
    /// </summary>
    [Theory]
    [InlineData("BlockSoundVolume", null)]
    [InlineData("BlockSoundVolumeChannel", 2)]
    public void A_program_is_as_quiet_as_it_says_until_the_next_project(string volumeBlock, int? channel)
    {
        Facade.BlockSoundVolume = 0.5f;
        var canvas = CanvasOf("Start");
        canvas.positionedSequences[0].PositionedObject.instructions.Add(new PInstruction(volumeBlock, channel is null ? [0f] : [0f, channel]));
        Enter(ProgramOn(canvas));
        ExecutionManager.Instance.GlobalStart();
        World.StepSeconds(0.5);
        ExecutionManager.Instance.GlobalStop();

        Assert.True(Play().IsSilent);
        // Only block sounds are silenced: the interaction sound must still be heard.
        InteractionAudioBank.Instance!.PlayNow("Interrupt");
        Assert.False(ear.Listen(0.3).IsSilent);

        Leave();
        Enter(ProgramOf("Start"));
        // The next project must be back at the host's volume of 0.5, which gives this level, and
        // not at the 0 of the last program.
        Assert.Equal(0.125, Play().Level, 0.003);

        // Lets a second pass before the tone and skips its first 0.1 seconds, to keep earlier
        // sounds out of the measured level.
        Ear Play()
        {
            World.StepSeconds(1);
            Player.PlayAudioClip(new AudioPlaybackOptions { audioClip = Ear.Tone(400, 1), filterChannel = channel });
            return ear.Listen(0.5, after: 0.1);
        }
    }

    [Fact]
    public void Undo_and_redo_are_heard_although_they_stop_the_program()
    {
        Enter(ProgramOf("Start WaitForTime"));
        Move(BlockOf("WaitForTime"), right: 200, up: -100);
        // Waits so that a sound of the move itself isn't taken for that of the undo.
        World.StepSeconds(2);

        Facade.Undo();
        Assert.False(ear.Listen(0.3).IsSilent);
        World.StepSeconds(2);
        Facade.Redo();
        Assert.False(ear.Listen(0.3).IsSilent);
    }

    private static PProgram ProgramOn(PCanvas canvas) => new(canvas, null, null, null) { activeStartupCanvases = [CanvasType.Programming, CanvasType.Palette] };
}
