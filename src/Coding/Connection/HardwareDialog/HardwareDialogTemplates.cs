/*
 * Builds the objects of the hub list in code: the canvas, the dialog, its rows and the information
 * page. BuildFactory gives the first two to the factory as templates; BuildDialog in turn gives
 * BuildEntry to the dialog as the template of a row, and BuildInfoPage passes on BuildInfoRow. The
 * methods lay out the visible parts first and then attach the component that drives them, filling
 * its properties in the callback. What depends on changing state is set by the callbacks given to
 * Following.
 */
using Cardboard;
using Modules.Common.Features;
using Modules.Common.Lists;
using Programming;

namespace Pivra.Connection;

internal static class HardwareDialogTemplates
{
    private const float Width = 720;
    private const float RowHeight = 84;

    public static void BuildFactory(EngineObject home) => home.AddComponent<HardwareDialogFactory>(factory =>
    {
        factory.HardwareDialogCanvasTemplate = new Template(nameof(HardwareDialogCanvas), BuildCanvas);
        factory.HardwareDialogTemplate = new Template("Hub list", BuildDialog);
    });

    private static void BuildCanvas(EngineObject home)
    {
        // This order lasts only until GetHardwareDialog sets the one its caller wants.
        var canvas = home.Canvas(CanvasOrder.HardwareDialog);
        canvas.With<HardwareDialogCanvas>(made => made.Canvas = canvas);
    }

    private static void BuildDialog(EngineObject home)
    {
        var root = home.Place().Stretch();
        root.With<CanvasGroup>();
        // "Board" is the name given to the board further down; the two have to stay alike.
        root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop("Board")));

        // The indicator that has opened the list closes it too, so its corner lets taps through.
        root.Shade().PassingHits();
        // These two areas cover everything but the upper right corner: one takes all below its
        // height, the other the strip beside it. The corner is Sizes.Gap + 96 high and three gaps
        // + 192 wide.
        root.Area("Below the corner", Color.Clear).Stretch(top: HostCorner.Height);
        root.Area("Beside the corner", Color.Clear).AlongTop(HostCorner.Height, right: HostCorner.Width);

        var board = root.Board("Board").Center(y: -16, width: Width, height: 540);
        board.TapedHeading("").Saying("HubList.Title");
        // Of the board's height of 540 this leaves 408. The row for the search is 48 high and
        // starts 24 from the bottom, so it ends at 72, 12 below the well.
        var well = board.Well("Well").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 48, bottom: 84);
        var nobody = well.Picture("Connection/Indicator/Asleep", width: 220).Tinted(Color.White.WithAlpha(0.45f));
        var list = well.List<DraggableScrollRect>("Hubs", Sizes.Tight, Border.All(12)).Inset(4);
        // Lies behind the rows at the top of the viewport; Pull moves it and decides whether it
        // shows.
        list.RefreshImage = list.Viewport!.Picture(Sign.Refresh, size: 40).Top().HeldAt(0.5f, 0.5f).Behind().RectTransform;
        list.RefreshImage.Following(() => Pull(list));

        var searching = board.Place("Searching").AlongBottom(height: 48, bottom: 24).Row(12, along: Align.Center);
        searching.Spinner(size: 32);
        searching.Text("Text", "", Letters.Body.OneLine).Saying("HubList.Searching");

        // Comes after the board and the list, because the callback hands both to the dialog.
        var dialog = root.With<HardwareDialog>(made =>
        {
            made.ScrollRect = list;
            made.CloseButton = board.Button("Close", Sign.Close, Paints.Grey).TopRight(right: -20, top: -20).Sounding();
            made.DeviceViewTemplate = new Template("Hub entry", BuildEntry);
            made.HardwareDeviceInfo = BuildInfoPage(root);
        });
        // Set up last, as it asks the finished dialog whether it has any rows.
        well.Following(() => nobody.Enabled = dialog.IsEmpty);
    }

    /// <summary>The arrow shows in the gap that a pull opens above the first row.</summary>
    private static void Pull(DraggableScrollRect list)
    {
        // Content pulled down by 60 has a Y of -60, so the gap is 60 and the arrow sits at -30, in
        // its middle. It shows only when the gap is greater than Sizes.Wide.
        var gap = -list.Content!.AnchoredPosition.Y;
        list.RefreshImage!.AnchoredPosition = new(0, -gap / 2);
        list.RefreshImage.GetComponent<Image>()!.Enabled = gap > Sizes.Wide;
    }

    private static void BuildEntry(EngineObject home)
    {
        var row = home.Sliced("Round").Sized(height: RowHeight).Row(12, Border.Of(sides: 12));
        var grip = row.Picture(Sign.Grip, size: Sizes.LeastTap).Tinted(Color.White).TakingHits();
        var hub = row.Picture("Connection/Indicator/Asleep", width: 84).Named("Hub");
        // A child of the sleeping hub's picture that covers it entirely. The view gets it as
        // ConnectedStatusImage.
        var awake = hub.Picture("Connection/Indicator/Awake").Stretch();

        var name = row.Field("Name").GrowWide();
        name.CharacterLimit = 14;
        name.Label!.Style = Letters.Heading.OneLine.Unshrinking.Style;
        name.Marks!.Color = Color.White;
        // The name starts as plain text. The callback below clears the frame and lets taps through
        // for as long as the field is disabled.
        name.Enabled = false;
        var frame = name.GetComponent<Image>()!;
        // A field that is enabled gets a blue frame and takes taps. The sleeping hub shows just
        // when the one awake is inactive, so the two are never drawn over each other.
        row.Following(() => (frame.Color, frame.TakesHits, hub.Enabled) = (name.Enabled ? Paints.Blue : Color.Clear, name.Enabled, !awake.Object.ActiveSelf));

        var battery = row.Picture("Connection/BatteryFrame", width: 64).Named("Battery");
        // Insets of 8 and 13 leave 43 of the frame's width of 64. The fill runs horizontally and
        // starts full, at 1; the view gets the image as BatteryFillerImage.
        var charge = battery.Area("Charge", Color.White).Stretch(left: 8, right: 13, top: 8, bottom: 8).PassingHits();
        (charge.Sprite, charge.Mode, charge.Fill) = (home.World.Sprite("Connection/BatteryCharge"), ImageMode.Filled, new Fill(FillMethod.Horizontal, Amount: 1));

        row.With<HardwareDeviceView>(entry =>
        {
            (entry.Background, entry.ReorderIcon, entry.ConnectedStatusImage) = (row, grip, awake);
            (entry.DeviceNameInputField, entry.DeviceNameText) = (name, name.Label);
            (entry.BatteryGroup, entry.BatteryFrameImage, entry.BatteryFillerImage) = (battery.Object, battery, charge);
            entry.InfoButton = RowButton(row, "Info", Sign.Info, Paints.Grey);
            entry.EditButton = RowButton(row, "Rename", Sign.Pencil, Paints.Blue);
            entry.DisconnectButton = RowButton(row, "Switch off", Sign.Power, Paints.Red);
        });
    }

    private static Button RowButton(Component row, string name, Sign sign, Color paint) => row.Button(name, sign, paint).Square(Sizes.Button).Sounding();

    /// <summary>
    /// The page comes back inactive, and stays out of sight until OpenHardwareDeviceInfo opens it
    /// for a hub.
    /// </summary>
    private static HardwareDeviceInfo BuildInfoPage(RectTransform root)
    {
        var page = root.Dialog("Hub information", width: 640);
        var rows = page.Paper.Place("Rows").Column(Sizes.Tight).Sized(width: 520);
        return page.Root.With<HardwareDeviceInfo>(info =>
        {
            (info.HardwareInfoTemplate, info.HardwareInfoContainer) = (new Template(nameof(HardwareInfo), BuildInfoRow), rows);
            info.UpdateFirmwareProgressText = page.Message();
            info.UpdateStableFirmwareButton = page.Answers.Button("Stable", Sign.Inbox, Paints.Purple).Saying("HubList.Stable");
            info.UpdateLatestFirmwareButton = page.Answers.Button("Latest", Sign.Inbox, Paints.Purple).Saying("HubList.Latest");
            info.CloseButton = page.Board.Button("Close page", Sign.Close, Paints.Grey).OutOfLine().TopRight(right: -20, top: -20);
        }).Inactive();
    }

    private static void BuildInfoRow(EngineObject home)
    {
        // The description grows to take the spare width, which pushes the information to the end
        // of the row.
        var row = home.Place().Row();
        row.With<HardwareInfo>(made => (made.DescriptionText, made.InfoText) =
            (row.Text("Description", "", Letters.Body.OneLine).GrowWide(), row.Text("Information", "", Letters.Body.Bold.OneLine)));
    }
}
