/*
 * Keeps the begin and end of the kept part in step between the two sliders, the waveform and the
 * bank's record. A dragged slider goes through Crop to Keep, which stores the times, and on to
 * ShowKeptPart, which puts both sliders on them without an event. MoveSliders animates the sliders
 * instead and sets no times itself. SetUpWaveform has to run before the rest, as it gives the
 * sliders their range and the overlay its bar width.
 */
namespace Programming;

/// <summary>The waveform, and the two sliders that say what is kept of it.</summary>
public sealed partial class AudioRecordingDialog
{
    internal const string minThresholdPropertyName = "_MinThreshold";
    internal const string maxThresholdPropertyName = "_MaxThreshold";

    private const int WaveformWidth = 313;
    private const int WaveformHeight = 102;

    /// <summary>In seconds. The sliders may be on their way there, or out of the way for a recording.</summary>
    private float keptBegin;

    private float keptEnd = Seconds;
    private float barWidthInTime;

    [Authored]
    public Curve SliderAnimation { get; set; } = Easing.InOut;

    /// <summary>Its material, which is its own, is told the kept part in shares of the width.</summary>
    [Authored]
    public RawImage WaveformImage { get; set; } = null!;

    [Authored]
    public RectTransform WaveFormPanel { get; set; } = null!;

    [Authored]
    public DrawWaveform DrawWaveform { get; set; } = null!;

    [Authored]
    public AudioProgressBar ProgressBar { get; set; } = null!;

    [Authored]
    public AnimationSlider LeftSlider { get; set; } = null!;

    [Authored]
    public AnimationSlider RightSlider { get; set; } = null!;

    [Authored]
    public Image LeftSliderHitArea { get; set; } = null!;

    [Authored]
    public Image RightSliderHitArea { get; set; } = null!;

    /// <summary>As wide as the left one.</summary>
    [Authored]
    public RectTransform RightHandle { get; set; } = null!;

    private void SetUpWaveform()
    {
        // In seconds, like the slider values, so that ResizeOverlay can add and subtract it
        // directly.
        barWidthInTime = (RightHandle.Width + 2) / WaveFormPanel.Width * Seconds;
        LeftSlider.MaxValue = RightSlider.MaxValue = Seconds;
        LeftSlider.ValueChanged += OnLeftSliderValueChanged;
        RightSlider.ValueChanged += OnRightSliderValueChanged;
        WaveformImage.Texture = DrawWaveform.Initialize(WaveformWidth, WaveformHeight);
        DrawWaveform.EndRecordingTime = Seconds;
    }

    /// <summary>
    /// The begin can't pass the end: with the end kept at 0.5, a drag to 0.8 gives 0.5, and
    /// ShowKeptPart puts the handle back there.
    /// </summary>
    private void OnLeftSliderValueChanged(float value) => Crop(MathF.Min(value, keptEnd), keptEnd);

    private void OnRightSliderValueChanged(float value) => Crop(keptBegin, MathF.Max(value, keptBegin));

    private void Crop(float begin, float end)
    {
        // On the way to a recording the sliders tell of their arrival at 0 and Seconds. That
        // mustn't replace the crop, which is still needed if nothing gets captured.
        if (CurrentState != DialogState.SlidersIsAnimating)
        {
            Keep(begin, end);
            ShowKeptPart();
        }

        ResizeOverlay();
    }

    /// <summary>
    /// Changes memory alone; the disk waits for Save. Without a record the times still reach the
    /// fields and the waveform.
    /// </summary>
    private void Keep(float begin, float end)
    {
        (keptBegin, keptEnd) = (DrawWaveform.BeginRecordingTime, DrawWaveform.EndRecordingTime) = (begin, end);
        if (Record is { } record)
            (record.ClipBeginTime, record.ClipEndTime) = (begin, end);
    }

    private void ShowKeptPart()
    {
        Settle(LeftSlider, keptBegin);
        Settle(RightSlider, keptEnd);
        ResizeOverlay();

        static void Settle(AnimationSlider slider, float seconds)
        {
            slider.StopAnimation();
            // An event here would lead back into Crop.
            slider.SetValue(seconds, sendCallback: false);
        }
    }

    private void MoveSliders(float begin, float end, bool doAnimate)
    {
        LeftSlider.AnimateToValue(begin, ResizeOverlay, SliderAnimation, ResizeOverlay, doAnimate);
        RightSlider.AnimateToValue(end, ResizeOverlay, SliderAnimation, ResizeOverlay, doAnimate);
    }

    private void StopAnimations()
    {
        ShowKeptPart();
        ProgressBar.StopAnimation();
    }

    private void ResizeOverlay()
    {
        var material = WaveformImage.Material!;
        // Each threshold lies half a bar outside its slider, so the shares can fall below 0 or
        // rise above 1 at the ends.
        material[minThresholdPropertyName] = (LeftSlider.Value - (barWidthInTime / 2)) / Seconds;
        material[maxThresholdPropertyName] = (RightSlider.Value + (barWidthInTime / 2)) / Seconds;
    }
}
