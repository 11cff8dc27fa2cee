using Cardboard;
using Pivra;
using Tovmark.Localization;

namespace Halix;

/// <summary>What stands in the place of a scene that couldn't be loaded.</summary>
internal static class Notice
{
    private const string Name = "Notice";

    /// <summary>There is no way on from it. The texts may be missing too, so it always tells the error as well.</summary>
    public static void ShowStartFailure(World world, string error) => world.Build(() =>
    {
        var dialog = Build(world.Canvas(Name, CanvasOrder.Dialog));
        if (Localization.isLoaded)
        {
            dialog.Heading().Saying("Start.Failed.Title");
            dialog.Message().Saying("Start.Failed.Message");
        }

        dialog.Paper.Text("Error", error, Letters.Small.Centered.In(Paints.FaintInk));
        dialog.Answers.Inactive();
    });

    public static void ShowUnopenedProject(World world, Action leave) => world.Build(() =>
    {
        var canvas = world.PanelCanvas(Name, CanvasOrder.Dialog);
        canvas.Table();
        var dialog = Build(canvas);
        dialog.Heading().Saying("Canvas.Unopened.Title");
        dialog.Message().Saying("Canvas.Unopened.Message");
        dialog.Answers.ShellButton("Back", Sign.Home, Paints.Green).Saying("Common.Back").OnClick(leave);
    });

    public static void Remove(World world) => world.Destroy(world.Roots.FirstOrDefault(root => root.Name == Name));

    private static Dialog Build(Canvas canvas)
    {
        var dialog = canvas.Dialog("Dialog");
        dialog.Paper.Picture("Shell/Puzzled", width: 150);
        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath)));
        return dialog;
    }
}
