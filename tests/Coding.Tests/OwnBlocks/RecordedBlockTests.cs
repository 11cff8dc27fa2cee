/*
 * Tests blocks that play a recording, from the recorder dialog to the sound heard when the program
 * runs. The constructor feeds the microphone a sine tone, opens a project and taps the button for
 * a new sound block, so each test begins with the dialog open and the block not yet recorded.
 * Record then makes the recording and closes the dialog.
 */
using System.Numerics;
using Engine.Files;
using Engine.Sound.Devices;
using Programming;
using Tests;

namespace Coding.Tests.OwnBlocks;

public sealed class RecordedBlockTests : OwnBlockTest
{
    /// <summary>
    /// The signal reads this field whenever it is sampled, so a new value changes the tone of the
    /// next recording without another device.
    /// </summary>
    private double hertz = 440;

    public RecordedBlockTests()
    {
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(Math.Tau * hertz * time) };
        Open("Start");
        Tap("Tabs/UserSounds");
        Tap("NewSoundBlockButton(Clone)");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_block_plays_its_latest_recording_also_after_being_deleted_brought_back_and_reopened(bool isRecordedAnew)
    {
        var typeName = Record();
        Assert.Equal((false, Vector3.One), (IsAnyLifted, EntryOf(typeName)!.Transform.LocalScale));

        Tap("PaletteBlock" + typeName);
        Confirm("DeleteButton(Clone)");
        Handler.SaveProject(forceSave: false, generateThumbnail: false, null);
        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.Null(AudioRecorder.Instance!.ActiveAudioRecorderDialog);

        UndoRedoListener.Instance.Undo();
        World.StepSeconds(1);
        if (isRecordedAnew)
        {
            // An octave higher: with a tolerance of 10 Hz, the old 440 Hz recording can't pass for
            // the new one.
            hertz = 880;
            Tap("PaletteBlock" + typeName);
            Record();
            // Redo deletes the block once more, now with the new recording. The undo after it must
            // bring back 880 Hz, not what the block held at its first deletion.
            UndoRedoListener.Instance.Redo();
            World.StepSeconds(2);
            Assert.Empty(Project.compositeBlockDefinitions);
            UndoRedoListener.Instance.Undo();
            World.StepSeconds(1);
        }

        PullOut(typeName, behind: BlockOf("Start"));
        Reopen();

        var ear = new Ear(World);
        ExecutionManager.Instance.GlobalStart();
        // Skips the first 0.2 s and listens for 0.4 s, which lies within the recording that Record
        // makes.
        Assert.Equal(hertz, ear.Listen(0.4, after: 0.2).Frequency, tolerance: 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_recording_the_block_goes_with_the_dialog(bool byClosingProject)
    {
        Assert.True(IsAnyLifted);

        if (byClosingProject)
            Reopen();
        else
            Tap("Close");
        World.StepSeconds(1);

        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.False(IsAnyLifted);
    }

    [Fact]
    public void Samples_never_lie_on_the_disk_without_their_block()
    {
        // The set keeps each pair once, however many file changes report it. The pair (false,
        // true), samples without a block, must not turn up.
        var (root, states) = (Handler.ProjectLocation.DebugName, new HashSet<(bool HasBlock, bool HasSamples)>());
        SafeFile.Changing += Look;
        Record();
        // Taken off again because the event is static and would go on calling Look after this
        // test.
        SafeFile.Changing -= Look;

        Assert.Equal([(false, false), (true, false), (true, true)], states);

        void Look(string path) => states.Add((Any("compositeBlock.json"), Any("audioSamples.bytes")));

        bool Any(string name) => Directory.EnumerateFiles(root, name, SearchOption.AllDirectories).Any();
    }

    [Fact]
    public void A_new_picture_shows_everywhere_and_is_saved_as_the_only_change()
    {
        var typeName = Record();
        PullOut(typeName, behind: BlockOf("Start"));
        // Saves the placed block first, so the unsaved work found below can come only from the new
        // icon.
        Reopen();
        Tap("Tabs/UserSounds");
        Tap("PaletteBlock" + typeName);

        Tap("ChangeIcon");
        var icon = ChooseAnotherIcon();
        Assert.True(Handler.CurrentProject!.HasUnsavedWork);

        var sprite = CompositeBlockIcons.GetCompositeSprite(OwnBlock);
        // The palette entry, the lifted block's canvas and the block in the program each have to
        // show the new sprite.
        Assert.All(
            [EntryOf(typeName)!.Object, EditedBlockCanvas.Instance!.Object, BlockOf(typeName).View!.RootGameObject],
            place => Assert.Contains(place.GetComponentsInChildren<Engine.Ui.Image>(), image => image.Sprite == sprite));
        Reopen();
        Assert.Equal(icon, OwnBlock.iconFilePath);
    }

    /// <returns>The block's type name.</returns>
    private string Record()
    {
        // Needs the dialog open. Tap lets 1.2 s pass before Stop is tapped, and that sets the
        // length of the recording.
        Tap("Controls/Record");
        Tap("Controls/Stop");
        Tap("Close");
        return OwnBlock.typeName!;
    }
}
