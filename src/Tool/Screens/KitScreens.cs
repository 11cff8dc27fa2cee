using Cardboard;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Ui.Building;

namespace Tool.Screens;

/// <summary>All that the kit has.</summary>
internal static class KitScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("kit", ShowControls),
        new("kit-drop-down", ShowDropDown),
        new("kit-dialog", ShowDialog),
        new("kit-signs", ShowSigns),
    ];

    private static void ShowControls(Stage stage)
    {
        var boards = stage.Table().Place("Boards").Center(y: -12, width: 1200, height: 700).Row(spacing: 32, across: Align.Fill);
        AddButtons(AddBoard(boards, "Buttons"));
        AddSettings(AddBoard(boards, "Settings"));
    }

    private static Transform AddBoard(Transform boards, string heading)
    {
        var board = boards.Board(heading).GrowWide().Column(spacing: 20, Sizes.OnBoard with { Top = 48 });
        board.TapedHeading(heading);
        return board;
    }

    private static void AddButtons(Transform board)
    {
        var signs = board.Place("Signs").Row(Sizes.Gap);
        signs.Button("Play", Sign.Play, Paints.Green).Square(Sizes.LargeButton);
        signs.Button("Back", Sign.Back);
        signs.Button("Delete", Sign.Bin, Paints.Red);
        signs.Button("Music", Sign.Music, Paints.Purple);
        signs.Button("Redo", Sign.Redo).Interactable = false;
        signs.Button("Close", Sign.Close, Paints.Grey).Square(Sizes.LeastTap);

        var words = board.Place("Words").Row(Sizes.Gap);
        words.Button("Share", Sign.Share).Captioned("Share");
        words.Button("Hint", Sign.Bulb, Paints.Yellow).Captioned("A hint");
        words.Button("Later", sign: null, Paints.Grey).Captioned("Later");

        var tabs = board.Tabs("Tabs");
        tabs.Tab("Friends", Sign.Friends);
        tabs.Tab("Inbox", Sign.Inbox);
        tabs.Tab("Settings", Sign.Gear);

        var rows = board.Paper("Paper").GrowHigh().List("List", spacing: 0, Border.Of(sides: 20, top: 6, bottom: 6)).Stretch(bottom: 2).Content!;
        foreach (var name in (string[])["Mia", "Noor", "Jonas", "Lucía", "Kenji", "Ada"])
        {
            var row = rows.Place(name).Row(Sizes.Gap).Sized(height: 68);
            row.Picture(Sign.Person).Tinted(Paints.Cut);
            row.Text("Name", name, Letters.Body).GrowWide();
            row.TickBox("Chosen").IsOn = name.Length == 4;
            rows.Rule();
        }
    }

    private static void AddSettings(Transform board)
    {
        var paper = board.Paper("Paper").Column(spacing: 12, Sizes.OnPaper);
        paper.Text("Title", "Title", Letters.Title);
        paper.Text("Heading", "A heading", Letters.Heading);
        paper.Text("Body", "What is read stands on paper. It wraps, and shrinks where that isn't enough.", Letters.Body);
        paper.Text("Small", "Small print, for grown-ups.", Letters.Small.In(Paints.FaintInk));

        var sound = board.Place("Sound").Row(Sizes.Gap);
        sound.Picture(Sign.Speaker, size: 40);
        sound.Slider("Volume").GrowWide().Value = 0.6f;
        sound.Switch("On").IsOn = true;
        sound.Switch("Off");

        board.Field("Name", hint: "Name your project");
        board.DropDown("Language").Options = ["English", "Deutsch", "Español", "Français"];

        var waiting = board.Place("Waiting").Row(Sizes.Gap);
        waiting.ProgressBar("Progress").GrowWide().Filling().FillAmount = 0.7f;
        waiting.Spinner(size: 48);
    }

    private static void ShowDropDown(Stage stage)
    {
        ShowControls(stage);
        stage.World.Step();
        stage.World.Tap("Language");
    }

    private static void ShowDialog(Stage stage)
    {
        ShowControls(stage);
        var dialog = stage.World.Canvas("Dialogs", CanvasOrder.Dialog).Dialog("Delete");
        dialog.Heading("Throw it away?");
        dialog.Paper.Picture("Bin", width: 140);
        dialog.Message("Your project will be gone for good.");
        dialog.Answers.Button("No", Sign.Close, Paints.Grey).Captioned("Keep it");
        dialog.Answers.Button("Yes", Sign.Bin, Paints.Red).Captioned("Throw away");
        dialog.Root.Animated(Plans.Dialog).SetTrigger(Plans.Show);
    }

    private static void ShowSigns(Stage stage)
    {
        var grid = stage.Table().Board("Signs").Inset(Sizes.Wide).Grid(cellWidth: 104, cellHeight: 100, Sizes.Tight, Sizes.OnBoard);
        foreach (var sign in Enum.GetValues<Sign>())
        {
            var cell = grid.Place($"{sign}");
            cell.Button("Button", sign).Top();
            cell.Text("Name", $"{sign}", Letters.Small.Centered).AlongBottom(height: 28);
        }
    }
}
