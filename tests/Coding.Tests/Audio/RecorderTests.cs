/*
 * Drives the recording dialog by taps and drags and checks what it stores, plays and reports. The
 * constructor feeds a quiet tone to the microphone, opens a stored project and turns the dialog's
 * events into words, which tests compare as one string in order. OpenRecorder brings the dialog up
 * and adds the words for closing and for a chosen icon; Record goes through one recording. Stored
 * reads the folder afresh, so it shows what was written and not what the dialog holds.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Engine.Sound.Devices;
using Engine.Ui;
using Pivra.Audio;
using Programming;
using Programming.Persistence;
using Tests;
using static Programming.AudioRecordingDialog;

namespace Coding.Tests.Audio;

public sealed class RecorderTests : ProjectTest
{
    private readonly List<string> events = [];
    private readonly ProjectFolder folder;

    public RecorderTests()
    {
        // 500 hertz is the pitch of an unchanged recording; the tests recognise a voice by how far
        // it moves that pitch.
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.03 * Math.Sin(Math.Tau * 500 * time) };
        Open(folder = Store(CanvasOf("Start")));
        OnStartRecording += () => events.Add("started");
        OnStopRecording += byUser => events.Add(byUser ? "stopped" : "full");
        OnAudioDialogClosed += () => events.Add("closed");
    }

    /// <summary>
    /// Looked up at each use and to be read while the recorder is open.
    /// </summary>
    private static AudioRecordingDialog Dialog => AudioRecorder.Instance!.ActiveAudioRecorderDialog!;

    private string Events => string.Join(' ', events);

    /// <summary>What the folder holds now.</summary>
    private SerializedAudioClip? Stored => new ProjectAudioBank(folder).GetAudioInfo(-1);

    [Fact]
    [MayLog("ProjectFolder")]
    public void A_recording_in_a_template_goes_into_the_copy_that_the_first_save_makes()
    {
        // The constructor opened the folder as a normal project, so it is closed and opened again
        // as one that saves into a new folder.
        Close();
        Open(new ProjectFolder(folder.DebugName, SaveStrategy.SaveInNewFolder));
        OpenRecorder();
        World.Tap("Controls/Record");
        World.StepSeconds(2);
        World.Tap("Board/Close");
        World.Step(2);
        Close();

        var copy = Assert.Single(new DefaultPersistence().GetUserDefinedProjectFolders());
        // The copy has the recording, and the template itself still has none.
        Assert.Equal((true, null), (new ProjectAudioBank(copy).GetAudioInfo(-1) is not null, Stored));
    }

    [Fact]
    public void A_recording_is_cropped_and_given_a_voice_and_sounds_so_after_reopening()
    {
        OpenRecorder();
        World.Tap("Controls/Record");
        // Longer than the six seconds a recording can take, so it ends by itself and reports full
        // instead of stopped.
        World.StepSeconds(6.5);
        // The waveform's width stands for six seconds, so a sixth of it is one. The left slider
        // goes to 1 and the right one from 6 to 2.6, which keeps 1.6 seconds.
        var second = Dialog.WaveFormPanel.Width / 6;
        World.Drag("LeftSlider/Knob", by: new Vector2(second, 0));
        World.Drag("RightSlider/Knob", by: new Vector2(-3.4f * second, 0));
        World.Tap("Chipmunk");
        World.Tap("Board/Close");
        World.Step(2);
        Assert.Equal("started full kept closed", Events);

        Close();
        Open(folder);
        OpenRecorder();
        Assert.Equal(1, Dialog.LeftSlider.Value, 0.02);
        var ear = new Ear(World);
        World.Tap("Controls/Play");
        Assert.Equal(800, ear.Listen(0.5).Frequency, 10.0);
        // Chipmunk plays 1.6 times as fast, as 800 against 500 hertz shows. Half a second of
        // listening covers 0.8 seconds of the recording, which puts the bar at 1 + 0.8 = 1.8.
        Assert.Equal(1.8 * second, Dialog.ProgressBar.RectTransform.AnchoredPosition.X, 0.1 * second);
        // The 1.6 seconds that were kept last 1.6 / 1.6 = 1 second at that speed.
        Assert.Equal(1, ear.GoOn(1).Duration, 0.08);
        Assert.Equal(DialogState.Stopped, Dialog.CurrentState);
    }

    [Fact]
    public void Stopping_early_stores_the_length_at_once_whatever_the_sliders_do()
    {
        OpenRecorder();
        Record(seconds: 3);
        Dialog.LeftSlider.Value = 1;
        Record(seconds: 2);
        // Read right after the stop, with no step taken here in between, so the new length has to
        // be stored at once.
        Assert.Equal(2, Stored!.ClipEndTime, 0.1);

        World.Tap("Controls/Play");
        World.Tap("Controls/Stop");
        // The left slider had been moved to 1 for the first recording; the second one must begin
        // at 0 again.
        Assert.Equal((0, Dialog.RightSlider.Value), (Stored.ClipBeginTime, Stored.ClipEndTime));
        Assert.Equal(2, Stored.ClipEndTime, 0.1);
        Assert.Equal("started stopped started stopped", Events);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_microphone_all_stays_as_it_was(bool hasOlderRecording)
    {
        OpenRecorder();
        if (hasOlderRecording)
        {
            Record(seconds: 2);
            Dialog.LeftSlider.Value = 1;
            World.Tap("Monster");
        }

        // Taken before the microphone goes away. The stored recording is compared as text, which
        // is null if there is none.
        var (state, before) = (Dialog.CurrentState, Stored?.ToString());
        World.Sound.Microphone.Device = null;
        Record(seconds: 1);
        World.StepSeconds(0.5);
        // The failed attempt must bring back the state and the crop from before it, not those of
        // an empty recording.
        Assert.Equal((state, hasOlderRecording ? 1 : 0), (Dialog.CurrentState, Dialog.LeftSlider.Value));

        AudioRecorder.Instance!.CloseAudioRecorder(false, true);
        Assert.Equal(before, Stored?.ToString());
        // Closing by force reports the older recording as kept; without one the word is empty.
        Assert.Equal(hasOlderRecording, events.Contains("kept forced"));
    }

    [Fact]
    public void Closing_the_project_keeps_what_is_being_recorded()
    {
        OpenRecorder();
        World.Tap("Controls/Record");
        World.StepSeconds(1);
        // No stop is tapped, so closing has to end the recording, store it and then close the
        // dialog, in the order of the words below.
        Close();

        Assert.Equal("started stopped kept forced closed", Events);
        Assert.Equal(1, Stored!.ClipEndTime, 0.1);
        Assert.False(World.Sound.Microphone.IsRecording);
    }

    [Fact]
    public void A_sound_file_is_played_but_not_recorded_over()
    {
        Close();
        // Written while the project is closed, so that opening it again finds the file as
        // recording -1.
        AudioSaveUtility.Save("-1", Path.Combine(World.Folders.PersistentData, "Project1", "RecordedAudio"), Ear.Tone(400, 1, level: 0.03));
        Open(folder);
        OpenRecorder();
        World.Tap("Controls/Record");
        World.Tap("SlowMo");
        var ear = new Ear(World);
        World.Tap("Controls/Play");

        // The tap on Record has no effect, as the missing events show, but a voice still applies:
        // SlowMo lowers the 400 hertz of the file to about 220.
        Assert.Equal(220, ear.Listen(0.5).Frequency, 10.0);
        Assert.Empty(events);
    }

    [Fact]
    public void A_voice_changes_what_is_playing_and_a_second_tap_takes_it_back()
    {
        OpenRecorder();
        Record(seconds: 3);
        var ear = new Ear(World);
        World.Tap("Controls/Play");
        // Tapped after Play, so the sound has to change while it runs; the second tap brings back
        // the 500 hertz without a new start.
        World.Tap("Chipmunk");
        Assert.Equal(800, ear.Listen(0.6).Frequency, 10.0);
        World.Tap("Chipmunk");
        Assert.Equal(500, ear.Listen(0.4).Frequency, 10.0);
    }

    [Fact]
    public void A_recording_is_heard_however_quiet_the_program_is()
    {
        ExecutionEngine.Instance.Environment.SetBlockVolume(0);
        OpenRecorder();
        Record(seconds: 2);
        var ear = new Ear(World);
        World.Tap("Controls/Play");

        Assert.False(ear.Listen(0.4).IsSilent);
    }

    [Fact]
    public void The_sliders_cannot_pass_each_other_and_nothing_between_them_plays_for_no_time()
    {
        OpenRecorder();
        Record(seconds: 2);
        World.StepSeconds(0.5);
        // The drag goes far to the right, but the slider stops at the other one, which marks the
        // end of the recording. The right one, dragged back, is then held by the left.
        World.Drag("LeftSlider/Knob", by: new Vector2(600, 0));
        World.Drag("RightSlider/Knob", by: new Vector2(-200, 0));
        Assert.Equal(Stored!.ClipEndTime, Dialog.LeftSlider.Value);
        Assert.Equal(Stored.ClipEndTime, Dialog.RightSlider.Value);

        World.Tap("Controls/Play");
        // With nothing to play no progress is shown, and the dialog must still return to Stopped
        // by itself.
        Assert.False(Dialog.ProgressBar.BarImage.Enabled);
        Assert.True(World.StepUntil(() => Dialog.CurrentState == DialogState.Stopped));
    }

    [Theory]
    [InlineData("tap beside it")]
    [InlineData("hidden palette")]
    [InlineData("hidden palette, below a library")]
    [InlineData("host, twice")]
    [InlineData("host, while an icon is chosen")]
    public void It_closes_once_and_leaves_nothing_behind(string how)
    {
        OpenRecorder();
        // The text of the case picks the steps by its beginning and end, so one case can combine a
        // preparation, a way of closing and a second call.
        if (how.EndsWith("chosen"))
        {
            World.Tap("ChangeIcon");
            World.StepSeconds(0.5);
        }

        if (how.EndsWith("library"))
            BigLibView.Instance!.Show(IconLibrary.Instance.IconBigLibrary(), null, (string _) => { }, null, null);

        if (how == "tap beside it")
            World.Click(new Vector2(40, 400));
        else if (how.StartsWith("hidden palette"))
            BottomUIHandler.Instance!.SetViewState(BottomViewState.Hide, 0, null);
        else
            ZIBInterface.Instance!.CloseAudioRecordingDialog();
        // A second call must not report the closing again, which the single closed below shows.
        if (how.EndsWith("twice"))
            ZIBInterface.Instance!.CloseAudioRecordingDialog();
        World.Step(3);
        // Some cases opened the icon library, whose interaction may outlast the dialog, so it is
        // ended before the check that no interaction is left.
        InteractionLifespan.End<BigLibLifespan>();

        Assert.Equal("empty closed", Events);
        // What an open dialog could leave behind: touch limited to one finger, an interaction, a
        // blocker over the input and a canvas that is still on.
        Assert.True(World.Input.TouchScreen.IsMultiTouch);
        Assert.Null(InteractionLifespan.CurrentInteraction);
        Assert.Null(World.FindComponent<InputBlocker>());
        Assert.False(AudioRecorder.Instance!.GetComponent<Canvas>()!.Enabled);
    }

    [Fact]
    public void An_icon_is_chosen_in_the_library_and_the_dialog_comes_back()
    {
        OpenRecorder();
        World.Tap("ChangeIcon");
        World.StepSeconds(0.5);
        // The dialog is hidden while the library is open, and the recording further down needs it
        // to be back.
        Assert.False(Dialog.Object.ActiveInHierarchy);
        World.Tap(BigLibView.Instance!.CategoryContentTransform.Children[3]);
        World.StepSeconds(0.5);
        World.Tap(BigLibView.Instance.ItemContentTransform.Children[1]);
        World.StepSeconds(0.5);
        World.Tap("Confirm");
        World.StepSeconds(0.5);

        Record(seconds: 1);
        // The path comes from the icon callback that OpenRecorder passes in.
        Assert.Equal("/animals/dog started stopped", Events);
    }

    [Fact]
    public void The_host_is_told_where_the_buttons_are_from_the_upper_left()
    {
        IReadOnlyDictionary<string, Rect> places = null!;
        // Subscribed before the dialog opens, because the places are told at that moment.
        ZIBInterface.Instance!.OnAudioRecordingDialogOpened += told => places = told;
        OpenRecorder();

        Assert.Equal(["ChangeIcon", "Chipmunk", "Close", "Halixo", "Monster", "Play", "Record", "ResetFilters", "SlowMo", "Stop"], places.Keys.Order());
        foreach (var (name, place) in places)
        {
            var middle = World.PointOn("AudioRecorderCanvas/" + name);
            // PointOn counts from the bottom and the host's places from the top, so Y is turned
            // over: on a screen 1000 high, 700 becomes 300.
            Assert.Equal(0, Vector2.Distance(place.Center, middle with { Y = World.Screen.Height - middle.Y }), 2.0);
        }
    }

    [Fact]
    public void The_waveform_is_a_bar_for_each_peak_in_black_where_it_is_kept()
    {
        var waveform = World.CreateObject("Waveform").AddComponent<DrawWaveform>(made => (made.BeginRecordingTime, made.EndRecordingTime) = (0, 2));
        var texture = waveform.Initialize(19, 8);
        var clip = Engine.Sound.AudioClip.Create("", 6, 1, 8000);
        clip.SetData([0.1f, -1, 0, 0.5f, 0, 0]);
        waveform.DrawWaveformToTexture(clip);

        // Draws a row of the texture as text: a dot where it is transparent, # for black and o for
        // another colour.
        string Row(int y) => string.Concat(Enumerable.Range(0, 19).Select(x => texture[x, y] switch { { A: 0 } => '.', { R: 0 } => '#', _ => 'o' }));
        const string loud = "o##................", both = "o##...ooo..........";
        // Rows run from the top, y = 7, down to 0. The bar for the peak of 1 fills rows 1 to 7,
        // and the one for 0.5 just rows 3 to 5, both around row 4.
        Assert.Equal([loud, loud, both, both, both, loud, loud, "..................."], Enumerable.Range(0, 8).Reverse().Select(Row));
    }

    private void OpenRecorder()
    {
        // The closing callback tells whether a recording was kept and whether the closing was
        // forced, and becomes words such as kept forced.
        AudioRecorder.Instance!.OpenAudioRecorder(
            null, (isKept, isForced) => events.Add((isKept ? "kept" : "empty") + (isForced ? " forced" : "")), events.Add, "/animals/cat");
        World.StepSeconds(0.4);
    }

    private void Record(double seconds)
    {
        World.StepSeconds(0.4);
        World.Tap("Controls/Record");
        // Waits for the state itself, so that the seconds are counted from when the recording runs
        // and not from the tap.
        Assert.True(World.StepUntil(() => Dialog.CurrentState == DialogState.Recording));
        World.StepSeconds(seconds);
        World.Tap("Controls/Stop");
    }
}
