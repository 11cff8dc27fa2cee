using Programming;

namespace Tool.Screens;

internal static class CodingScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("coding-sample", ShowSample),
        new("coding-comment", ShowCommentDialog),
    ];

    public static void ShowSample(Stage stage) => stage.Whole.OpenSample("SweetSorter");

    private static void ShowCommentDialog(Stage stage)
    {
        ShowSample(stage);
        stage.World.Step(3);
        CommentEditCanvas.Instance!.ShowDialog("Red sweets go to the left,\nblue ones to the right.\n\nAnd the yellow ones?\nThose are for me!", _ => { }, () => { });
    }
}
