using Desktop.Samples;

namespace Tool.Screens;

internal static class CodingScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("coding-sample", ShowSample),
    ];

    private static void ShowSample(Stage stage)
    {
        _ = stage.Hub;
        SampleScreen.Open(stage.World);
    }
}
