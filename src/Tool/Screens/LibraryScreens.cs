using Engine.Input;
using Engine.Sound.Devices;
using Programming;

namespace Tool.Screens;

/// <summary>The big library and the recorder, over a sample.</summary>
internal static class LibraryScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("library-sounds", stage => ShowLibrary(stage, Sounds)),
        new("library-sounds-chosen", stage => ShowItems(stage, Sounds, category: 1, item: 5)),
        new("library-icons", stage => ShowLibrary(stage, Icons)),
        new("library-icons-chosen", stage => ShowItems(stage, Icons, category: 3, item: 2)),
        new("library-variables-chosen", stage => ShowItems(stage, () => VariableIconLibrary.Instance!.BigLibrary, category: 0, item: 1)),
        new("recorder-empty", ShowRecorder),
        new("recorder-recording", stage => Record(stage, Speech, seconds: 3)),
        new("recorder-no-microphone", stage => Record(stage, signal: null, seconds: 1)),
        new("recorder-playing", ShowPlaying),
    ];

    private static IBigLib Sounds() => SoundLibrary.Instance!.SoundBigLibrary();

    private static IBigLib Icons() => IconLibrary.Instance.IconBigLibrary();

    private static double Speech(double time) => Math.Sin(1400 * time) * Math.Abs(Math.Sin(2.1 * time)) * (0.5 + (0.35 * Math.Sin(13 * time)));

    private static void ShowLibrary(Stage stage, Func<IBigLib> library)
    {
        CodingScreens.ShowSample(stage);
        BigLibView.Instance!.Show(library(), null, (string _) => { }, null, currentSelection: "");
        stage.World.StepSeconds(0.5);
    }

    private static void ShowItems(Stage stage, Func<IBigLib> library, int category, int item)
    {
        ShowLibrary(stage, library);
        stage.World.Tap(BigLibView.Instance!.CategoryContentTransform.Children[category]);
        stage.World.StepSeconds(0.5);
        stage.World.Tap(BigLibView.Instance.ItemContentTransform.Children[item]);
    }

    private static void ShowRecorder(Stage stage)
    {
        CodingScreens.ShowSample(stage);
        AudioRecorder.Instance!.OpenAudioRecorder(null, null, null, null);
        stage.World.StepSeconds(1);
    }

    private static void Record(Stage stage, Func<double, double>? signal, double seconds)
    {
        stage.World.Sound.Microphone.Device = signal is null ? null : new FedMicrophone { Signal = signal };
        ShowRecorder(stage);
        stage.World.Tap("Controls/Record");
        stage.World.StepSeconds(seconds);
    }

    private static void ShowPlaying(Stage stage)
    {
        Record(stage, Speech, seconds: 6.5);
        var dialog = AudioRecorder.Instance!.ActiveAudioRecorderDialog!;
        (dialog.LeftSlider.Value, dialog.RightSlider.Value) = (1.4f, 4.6f);
        stage.World.Tap("Chipmunk");
        stage.World.Tap("Controls/Play");
    }
}
