using Cardboard;
using Pivra;

namespace Halix;

public static class LobbyPopupsBuilder
{
    private static readonly string[] BoxPictures = ["Lobby/Boxes/Zephyrail", "Lobby/Boxes/FrostHauler", "Lobby/Boxes/GaleWyrm"];

    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("Pop-ups", CanvasOrder.Dialog);
        var panel = BuildRequirement(canvas);
        canvas.With<PopupPanelController>(made => made.RemixRequirementPanel = panel);
    }

    private static BoxSetRequirementPanel BuildRequirement(Canvas canvas)
    {
        var popup = canvas.Popup("BoxSetRequirement", width: 620);
        var dialog = popup.Dialog;
        var header = dialog.Heading();
        var boxes = dialog.Paper.Place("Boxes").Sized(width: 400, height: 176);
        var pictures = Array.ConvertAll(BoxPictures, path => boxes.Picture(path).Inset(-14).Object);
        var soldSeparately = dialog.Message();
        var ok = dialog.Answers.ShellButton("Ok", Sign.Tick, Paints.Green).Saying("Common.Ok");
        return popup.Panel<BoxSetRequirementPanel>(made =>
        {
            (made.ContentTransform, made.OkButton, made.BoxSetPopupList) = (popup.Content, ok, [.. pictures]);
            (made.HeaderText, made.SoldSeparatelyText) = (header, soldSeparately);
        });
    }
}
