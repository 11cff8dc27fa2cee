/*
 * Builds the recording dialog, its canvas and the shade out of board, paper and keys, and hands
 * the finished pieces to the components that run them. AudioRecorder gets its dialog path and
 * shade template in BuildCanvas, and loads the dialog when it is to open. BuildDialog fills the
 * references of AudioRecordingDialog while it lays out the waveform, control keys and voice keys.
 * What changes later is not pushed in from outside: Following callbacks read the state of the
 * dialog, material, sliders and buttons and adjust the looks to it.
 */
using Cardboard;
using static Programming.AudioRecordingDialog;

namespace Programming;

/// <summary>
/// A tape recorder of board that stands above the palette: the sound on a strip of paper, below it the keys and the voices.
/// </summary>
internal static class AudioRecorderTemplate
{
    public const string DialogPath = "Audio/AudioRecordingDialog";

    private const float PaperWidth = 792;
    private const float PaperHeight = 236;
    private const float TabWidth = 36;
    private const float Key = Sizes.LargeButton;
    private const float BetweenKeys = 14;

    public static void BuildCanvas(World world) => world.Canvas("AudioRecorderCanvas", CanvasOrder.Recorder).With<AudioRecorder>(recorder =>
        (recorder.DialogTemplatePath, recorder.ShadeTemplate) = (DialogPath, new Template("RecorderShade", BuildShade)));

    public static void BuildDialog(EngineObject home)
    {
        // The width adds up from the left: a wide margin, the paper, a wide gap, one column of
        // keys and a wide margin. A change to the paper or key size carries through.
        var root = home.Place().Center(width: PaperWidth + Key + (3 * Sizes.Wide), height: 436).HungAt(x: 0.5f, y: 0.56f);
        var board = root.Board("Board").Stretch();

        // It only fades in: the host is told where its buttons are in the next frame.
        FadeIn(board, Motions.LateFade());

        root.With<AudioRecordingDialog>(dialog =>
        {
            AddWaveform(board.Paper("Paper").TopLeft(left: Sizes.Wide, top: Sizes.Wide, width: PaperWidth, height: PaperHeight), dialog);

            dialog.CloseButton = board.Button("Close", Sign.Tick, Paints.Green).TopRight(right: Sizes.Wide, top: Sizes.Wide, width: Key, height: Key);
            Reporter(dialog.CloseButton);
            // Counting down from the paper's top edge, this offset puts the key's lower edge level
            // with that of the paper.
            dialog.BigLibraryButton = ControlKey(board.Child("ChangeIcon")).TopRight(right: Sizes.Wide, top: Sizes.Wide + PaperHeight - Key);

            // Only the template and an empty row are made here, with room for three keys, each
            // followed by its gap.
            dialog.ControlButtonTemplate = new Template("ControlButton", key => ControlKey(key));
            dialog.ControlContent = board.Place("Controls").BottomLeft(left: Sizes.Wide, bottom: 46, width: 3 * (Key + BetweenKeys), height: Key).Row(BetweenKeys);
            dialog.ResetFiltersButton = AddVoices(board);
        });
    }

    private static void BuildShade(EngineObject home) => FadeIn(home.Area(Paints.Shade).Stretch().PassingHits(), Motions.Fade());

    private static void FadeIn(Component thing, Motion fade) => thing.With<CanvasGroup>().Animated(Plans.Appearing(Motions.Quick, fade));

    private static void AddWaveform(RectTransform paper, AudioRecordingDialog dialog)
    {
        // Leaves room beside the waveform for a slider's tab, which sticks out beyond the panel
        // when the slider stands at its end.
        const float margin = TabWidth + Sizes.Tight;
        var panel = dialog.WaveFormPanel = paper.Place("Waveform").Stretch(left: margin, right: margin, top: Sizes.Gap, bottom: Sizes.Gap);
        panel.Area("Silence", Paints.Purple.WithAlpha(0.3f)).Across(height: 2).PassingHits();
        var material = new Material(new WaveformLook(Paints.Purple));
        var wave = dialog.WaveformImage = panel.Add<RawImage>("Wave", made => made.Material = material).Stretch().PassingHits();
        // The image is off while there is no texture to show, and also while nothing is heard,
        // when a notice takes its place.
        wave.Following(() => wave.Enabled = wave.Texture is not null && !dialog.HearsNothing);
        dialog.DrawWaveform = wave.With<DrawWaveform>();

        var (before, after) = (Veil(panel), Veil(panel));
        // The veils follow the thresholds in the wave's material, not the sliders: with 0.2 and
        // 0.7 they cover 0 to 0.2 and 0.7 to 1. They hold on to this very material, so giving the
        // wave another one would leave them behind.
        panel.Following(() =>
        {
            before.Spanning(toX: Math.Clamp(material[minThresholdPropertyName].Number, 0, 1));
            after.Spanning(fromX: Math.Clamp(material[maxThresholdPropertyName].Number, 0, 1));
        });

        AddNotice(panel, "icnRecorderEmpty", () => dialog.CurrentState == DialogState.NoSound);
        AddNotice(panel, "icnRecorderDeaf", () => dialog.HearsNothing);

        var bar = panel.Area("Progress", Paints.Red).AlongLeft(width: 4).HeldAt(x: 0.5f, y: 0.5f).PassingHits();
        dialog.ProgressBar = bar.With<AudioProgressBar>(made => made.BarImage = bar);
        (dialog.LeftSlider, dialog.LeftSliderHitArea, _) = AddSlider(panel, "LeftSlider", outwards: -1);
        (dialog.RightSlider, dialog.RightSliderHitArea, dialog.RightHandle) = AddSlider(panel, "RightSlider", outwards: 1);
    }

    /// <summary>Over what is cut off.</summary>
    private static Image Veil(RectTransform panel) => panel.Area("Veil", Color.Lerp(Paints.Paper, Paints.Board, 0.45f).WithAlpha(0.78f)).PassingHits();

    private static void AddNotice(RectTransform panel, string picture, Func<bool> shows)
    {
        var notice = panel.Area("Notice", Paints.Paper).Center(width: 176, height: 128).PassingHits();
        notice.Picture("Programming/Sprites/Recorder/" + picture, width: 128);
        // The callback hangs on the panel, not on the notice that it switches on and off.
        panel.Following(() => notice.Object.SetActive(shows()));
    }

    /// <summary>Its tab, and most of what takes the finger, lie outside of the kept part: so both can be reached where they meet.</summary>
    private static (AnimationSlider Slider, Image HitArea, RectTransform Handle) AddSlider(RectTransform panel, string name, int outwards)
    {
        const float reach = 56;
        const float inwards = 8;
        var way = panel.Place(name).Stretch();
        // The point of the knob that marks the cut, as a share of its width. Of 56 units 8 reach
        // inwards: the left slider gets 0.5 + 0.357 = 0.857, with 48 units to the left of the cut,
        // and the right one 0.143, with 48 to the right.
        var share = 0.5f - (outwards * (0.5f - (inwards / reach)));
        var knob = way.Area("Knob", Color.Clear).AlongLeft(width: reach, top: -6, bottom: -6).HeldAt(x: share, y: 0.5f);
        // Subtracting half of its width centres the 6 unit line on the cut: it starts at 45 in the
        // left knob and at 5 in the right one.
        var handle = knob.Area("Handle", Paints.Yellow).AlongLeft(width: 6, left: (share * reach) - 3).PassingHits();
        // Shifted by 17 and 40 wide, the tab runs from 3 units inside the cut to 37 outside, so
        // its inner edge is flush with that of the handle.
        var tab = handle.Patch("Tab", Paints.Yellow).Center(x: outwards * ((TabWidth / 2) - 1), width: TabWidth + 4, height: 84);
        var scissors = tab.Picture(Sign.Scissors, size: 26);

        var slider = way.With<AnimationSlider>(made => made.Knob = knob.RectTransform);
        scissors.Following(() => scissors.Color = Paints.Ink.WithAlpha(slider.Interactable ? 1 : 0.25f));
        return (slider, knob, handle.RectTransform);
    }

    /// <summary>
    /// The colour comes from the object's name, which is read again in the callback, so a key made
    /// from the template can be named afterwards. While the control is active, yellow replaces that
    /// colour and the key stays partly pressed.
    /// </summary>
    private static ControlButton ControlKey(EngineObject home)
    {
        var (face, icon) = PictureKey(home, margin: 0.16f);
        var (button, sinking) = (face.With<Button>(), face.GetComponent<Sinking>()!);
        var control = face.With<ControlButton>(made => (made.BackgroundImage, made.IconImage) = (face.GetComponent<Image>()!, icon));
        return control.Following(() =>
        {
            var isActive = control.CurrentState == ButtonState.Active;
            sinking.Push = isActive ? 0.4f : 0;
            face.Paint = isActive ? Paints.Yellow : PaintOf(button.Object.Name);
        });
    }

    /// <summary>
    /// These names must match those of the key objects exactly, including case; any other name
    /// gives blue.
    /// </summary>
    private static Color PaintOf(string controlName) => controlName switch
    {
        "Record" => Paints.Red,
        "Play" => Paints.Green,
        "Stop" => Paints.Grey,
        _ => Paints.Blue,
    };

    private static ScreenSpaceMonoReporter AddVoices(RectTransform board)
    {
        // Wide enough for five keys with a gap before, between and after them, plus 4 units.
        var well = board.Well("Voices").BottomRight(right: Sizes.Wide - 2, bottom: 30, width: (5 * (Key + BetweenKeys)) + BetweenKeys + 4, height: Key + 32);
        var row = well.Place("Row").Stretch().Row(BetweenKeys, along: Align.Center);
        var voices = well.With<UserRecordedSoundFilterButtons>(made => (made.GroupContent, made.FilterButtonTemplate) = (row, new Template("FilterButton", BuildVoiceKey)));

        var (face, icon) = PictureKey(row.Child("ResetFilters"), margin: 0.04f);
        icon.Sprite = board.World.Sprite("Programming/Sprites/Recorder/icnOwnVoice");
        // The reset key counts as chosen while no filter name is selected, so it carries the mark
        // that the filter keys show for their own selection.
        MarkWhen(face, () => string.IsNullOrEmpty(voices.SelectedFilterName));
        return Reporter(face.With<Button>().OnClick(voices.ResetFilters));
    }

    private static void BuildVoiceKey(EngineObject home)
    {
        var (face, icon) = PictureKey(home, margin: 0.04f);
        face.With<Selectable>();
        var voice = face.With<FilterButton>(made => (made.BackgroundImage, made.IconImage) = (face.GetComponent<Image>()!, icon));
        MarkWhen(face, () => voice.IsSelected);
    }

    /// <summary>
    /// One condition drives both the yellow paint and the green tick, so they can't disagree. The
    /// callback belongs to the key, because the indicator itself is switched off while the voice
    /// isn't chosen.
    /// </summary>
    private static void MarkWhen(Face voice, Func<bool> isChosen)
    {
        var indicator = voice.Top.Picture("Disc", width: 30).Named("Indicator").TopRight(right: -9, top: -10).Tinted(Paints.Green);
        indicator.Picture(Sign.Tick, size: 18).Tinted(Color.White);
        indicator.Animated(Plans.Appearing(Motions.Quick, Motions.Pop(from: 0)));
        voice.Following(() =>
        {
            voice.Paint = isChosen() ? Paints.Yellow : Paints.Paper;
            indicator.Object.SetActive(isChosen());
        });
    }

    /// <summary>A key whose picture has colours of its own.</summary>
    private static (Face Face, Image Icon) PictureKey(EngineObject home, float margin)
    {
        // The picture starts without a sprite, and the caller or the key's component supplies it.
        // The margin is a share of the face on each side: 0.16 leaves the picture 68 percent of
        // the width, 0.04 leaves 92.
        var face = home.Key(sign: null).Square(Key);
        return (face, face.Patch.Picture("Icon", sprite: null).Spanning(margin, 1 - margin, margin, 1 - margin));
    }

    /// <summary>
    /// Needs an Image on the button's own object, which it passes on as the background.
    /// </summary>
    private static ScreenSpaceMonoReporter Reporter(Button button) => button.With<ScreenSpaceMonoReporter>(made => made.BackgroundImage = button.GetComponent<Image>()!);
}
