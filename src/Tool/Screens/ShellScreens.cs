/*
 * Lays out a sample of the shell's controls and panels on one canvas, then uses them as a child
 * would to show each in action. Listed runs the same course for every screen: Build places the
 * boards, drawer, blind and dialog, AddPages fills the pager, and after a pause the given action
 * taps or pulls something. The pager that Build returns is the link between the first two. Explain
 * gives pages, drawers and blind the same look of picture, heading and text.
 */
using System.Numerics;
using Cardboard;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Halix;

namespace Tool.Screens;

/// <summary>The shell's side of the kit: its controls, and each kind of panel.</summary>
internal static class ShellScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("shell-kit", _ => { }),
        Listed("shell-kit-last-page", world => Tap(world, "Next", "Next")),
        Listed("shell-kit-dialog", world => Tap(world, "Delete")),
        Listed("shell-kit-drawer", world => Tap(world, "Primary")),
        Listed("shell-kit-blind", world => Tap(world, "Handle")),
        Listed("shell-kit-blind-pulled", PullHalfWay),
    ];

    private static ListedScreen Listed(string name, Action<World> use) => new(name, stage =>
    {
        // The pager is assigned inside the callback, so AddPages relies on Panels having run it
        // before returning.
        PagingComponent pager = null!;
        stage.Panels(canvas => pager = Build(canvas));
        AddPages(pager);
        // Lets opening movements finish before anything is tapped.
        stage.World.StepSeconds(Motions.Slow);
        use(stage.World);
    });

    private static PagingComponent Build(Canvas canvas)
    {
        var boards = canvas.Place("Boards").Center(y: -44, width: 1000, height: 560).Row(spacing: 32, across: Align.Fill);
        // Controls keeps 376 of the row's 1000 and the gap takes 32, which leaves 592 for Book to
        // grow into.
        var controls = boards.Board("Controls").Sized(width: 376).Column(spacing: 20, Sizes.OnBoard with { Top = 48 });
        controls.TapedHeading("Controls");
        var book = boards.Board("Book").GrowWide();
        book.TapedHeading("Pages");
        var pager = book.Pager("Pager").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 48, bottom: Sizes.Wide + Sizes.Cut);

        AddDrawer(canvas);
        AddBlind(canvas);
        // The question is an argument, so it is made before the controls, whose Delete button
        // opens it.
        AddControls(controls, AddQuestion(canvas));
        return pager;
    }

    private static void AddControls(RectTransform board, DeleteDialogPanel question)
    {
        var keys = board.Place("Keys").Row(Sizes.Gap, along: Align.Center);
        var tune = board.Place("Tune").Row(Sizes.Gap);
        var note = board.Place("Place").GrowHigh().Paper("Note").Stretch().Column(Sizes.Tight, Sizes.OnPaper, Align.Center, Align.Center);
        note.Picture(Sign.Star, size: 96).Tinted(Paints.Orange);
        note.Text("Text", "A panel: it fades and pops.", Letters.Body.Centered);
        // The note is the panel and also what fades and pops. It is visible at the start, so Add
        // has an effect only after Delete has hidden it.
        var panel = note.Panel<UIPanel>().VisibleAtStart().ShownBy(note.Fade(), note.Pop());

        keys.ShellButton("Back", Sign.Back).Sounding(EAudioClip.ButtonBack);
        keys.ShellButton("Add", Sign.Plus, Paints.Green).OnClick(() => panel.Show(immediate: false));
        // Delete hides nothing by itself: it passes the hiding to the question, which does it on
        // confirmation.
        keys.ShellButton("Delete", Sign.Bin, Paints.Red).OnClick(() => question.Show(onConfirm: () => panel.Hide(immediate: false)));
        keys.ShellToggle("Favourite", Sign.Star, Paints.Grey).IsOn = true;
        tune.Picture(Sign.Music, size: 40);
        tune.Text("Name", "Music", Letters.Body).GrowWide();
        tune.ShellSwitch("Music").IsOn = true;
    }

    private static DeleteDialogPanel AddQuestion(Canvas canvas)
    {
        var dialog = canvas.Dialog("Question");
        dialog.Heading("Throw it away?");
        dialog.Paper.Picture("Bin", width: 140);
        // The callback receives the panel being made and gives it both buttons, which the dialog
        // needs for its two ways out.
        return dialog.Panel<DeleteDialogPanel>(made =>
        {
            made.CancelButton = dialog.Answers.ShellButton("No", Sign.Close, Paints.Grey).Captioned("Keep it");
            made.ConfirmButton = dialog.Answers.ShellButton("Yes", Sign.Bin, Paints.Red).Captioned("Throw away");
        });
    }

    private static void AddDrawer(Canvas canvas)
    {
        var drawer = canvas.SideDrawer("Side", Sign.Gear, Sign.Inbox);
        // The drawer's signs were given as gear and inbox, and the papers repeat them in that
        // order, so each board matches its tab.
        Explain(drawer.Primary.Paper("Paper").Stretch(), Sign.Gear, Paints.Blue, "The upper tab", "Tap it again, or beside the board, to close it.");
        Explain(drawer.Secondary.Paper("Paper").Stretch(), Sign.Inbox, Paints.Purple, "The lower tab", "The board slides out and in again to show it.");
    }

    private static void AddBlind(Canvas canvas) =>
        Explain(canvas.Blind("Hints", Sign.Bulb, Paints.Yellow).Room.Paper("Paper").Stretch(), Sign.Bulb, Paints.Orange, "A blind", "Pull it, flick it or tap its handle.");

    private static void AddPages(PagingComponent pager)
    {
        // The button on the last page leads back to the first page, index 0, so the sample can be
        // leafed through again.
        pager.Setup(okClickHandler: () => pager.ChangePage(0));
        Explain(pager.Page("Build"), Sign.Book, Paints.Blue, "Build", "Swipe to turn the page.");
        Explain(pager.Page("Connect"), Sign.Hub, Paints.Purple, "Connect", "Or tap an arrow, or a dot.");
        Explain(pager.Page("Play"), Sign.Play, Paints.Green, "Play", "The last page has a tick.");
    }

    private static void Explain(RectTransform paper, Sign sign, Color paint, string heading, string text)
    {
        // The paper itself becomes the column, so it should be empty when it is handed in.
        paper.Column(Sizes.Tight, Border.All(Sizes.Wide), Align.Center, Align.Center);
        paper.Picture(sign, size: 140).Tinted(paint);
        paper.Text("Heading", heading, Letters.Heading.Centered);
        paper.Text("Text", text, Letters.Body.Centered);
    }

    private static void Tap(World world, params ReadOnlySpan<string> names)
    {
        // Names are tapped in the order given and may repeat: "Next", "Next" turns from the first
        // of the three pages to the last. The pause lets one movement end before the next tap.
        foreach (var name in names)
        {
            world.Tap(name);
            world.StepSeconds(Motions.Slow);
        }
    }

    private static void PullHalfWay(World world)
    {
        var handle = world.PointOn("Handle");
        world.PressMouse(handle);
        // Y grows upwards, so subtracting pulls down by half the screen's height, 400 on a screen
        // 800 high. The mouse is not released, which keeps the blind where it was pulled to.
        world.MoveMouse(handle - new Vector2(0, world.Screen.Height / 2f));
    }
}
