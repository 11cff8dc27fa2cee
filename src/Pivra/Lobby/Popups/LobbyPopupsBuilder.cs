using Cardboard;
using Pivra;

namespace Halix;

public static class LobbyPopupsBuilder
{
    /// <summary>The dialog is built in the kit's own sizes, and shown so on all but phones.</summary>
    private const float ForPhones = 1 / UIUtilities.PhoneScaleFactor;

    private static readonly string[] BoxPictures = ["Lobby/Boxes/Zephyrail", "Lobby/Boxes/FrostHauler", "Lobby/Boxes/GaleWyrm"];

    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("Pop-ups", CanvasOrder.Dialog);
        var panel = BuildRequirement(canvas);
        canvas.With<PopupPanelController>(made => made.RemixRequirementPanel = panel);
    }

    private static BoxSetRequirementPanel BuildRequirement(Canvas canvas)
    {
        var root = canvas.Place("BoxSetRequirement").Stretch();
        root.Shade();
        var content = root.Place("Content").Center(width: 0, height: 0);
        var dialog = content.Place("Enlarged").Center(y: -20, width: 0, height: 0).Scaled(ForPhones).Dialog("Dialog", width: 620);
        dialog.Shade.Inactive();
        var header = dialog.Heading();
        var boxes = dialog.Paper.Place("Boxes").Sized(width: 400, height: 210);
        var pictures = Array.ConvertAll(BoxPictures, path => boxes.Picture(path).Inset(-14).Object);
        var soldSeparately = dialog.Message();
        var ok = dialog.Answers.ShellButton("Ok", Sign.Tick, Paints.Green).Saying("Common.Ok");
        return root.Panel<BoxSetRequirementPanel>(made =>
        {
            (made.ContentTransform, made.OkButton, made.BoxSetPopupList) = (content, ok, [.. pictures]);
            (made.HeaderText, made.SoldSeparatelyText) = (header, soldSeparately);
        }).ShownBy(root.Fade(), dialog.Board.Pop());
    }
}
