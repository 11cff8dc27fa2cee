using Programming;
using Tool.Samples;

namespace Tool.Screens;

internal static class CodingScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("coding-sample", ShowSample),
        new("coding-comment", ShowCommentDialog),
    ];

    public static void ShowSample(Stage stage)
    {
        _ = stage.Hub;
        SampleScreen.Open(stage.World);
        stage.World.StepUntil(() => ZIBInterface.ActiveProjectHandle is not null);
    }

    private static void ShowCommentDialog(Stage stage)
    {
        ShowSample(stage);
        stage.World.Step(3);
        CommentEditCanvas.Instance!.ShowDialog("Red sweets go to the left,\nblue ones to the right.\n\nAnd the yellow ones?\nThose are for me!", _ => { }, () => { });
    }
}
