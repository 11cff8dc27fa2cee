/*
 * Moves the bar over the waveform by counting clip time frame by frame, not by asking the playing
 * sound. StartAnimation replaces a run in progress, and the bar hides when the stop time is
 * reached or StopAnimation is called.
 */
using System.Collections;

namespace Programming;

/// <summary>Runs across its parent, the waveform, with the sound.</summary>
public sealed class AudioProgressBar : UiComponent
{
    private Routine? run;
    private float pitch = 1;

    [Authored]
    public Image BarImage { get; set; } = null!;

    /// <param name="usePitch">Whether it goes as fast as the voice filter plays.</param>
    public void StartAnimation(bool usePitch, float startTime, float stopTime)
    {
        StopRoutine(run);
        // Shown before the routine starts, because Run hides it again at its end.
        BarImage.Enabled = true;
        run = StartRoutine(Run(usePitch, startTime, stopTime));
    }

    public void StopAnimation()
    {
        StopRoutine(run);
        BarImage.Enabled = false;
    }

    public void OnFilterSelected(string? filterName) => pitch = AudioPlaybackEngine.Instance!.GetPitch(filterName);

    protected override void OnCreated() => BarImage.Enabled = false;

    private IEnumerator Run(bool usePitch, float startTime, float stopTime)
    {
        var unitsPerSecond = ((RectTransform)Transform.Parent!).Width / AudioRecordingDialog.Seconds;
        // The pitch is read each frame, so a filter chosen during playback changes the speed at
        // once. At pitch 1.5, a frame of 0.1 seconds moves the bar by 0.15 seconds of the clip.
        for (var time = startTime; time < stopTime; time += World.Clock.Delta * (usePitch ? pitch : 1))
        {
            RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { X = time * unitsPerSecond };
            yield return null;
        }

        BarImage.Enabled = false;
    }
}
