/*
 * Builds the screen that lists the hubs, and the rows in it. Build lays out the board, the list,
 * the hint at the foot and the refresh badge, then hands the view its parts together with a
 * template that calls BuildRow for a row. BuildRow in turn fills a DeviceView. Loading describes
 * how the badge comes and goes, driven by one parameter that DeviceOverviewView names.
 */
using Cardboard;
using Modules.ConnectionCenter.Internal;
using Pivra;
using Programming;

namespace Modules.ConnectionCenter;

internal static class DeviceOverviewTemplate
{
    private const float RowWidth = 920;
    private const float Margin = 16;
    private const float RowGap = 6;

    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.Dialog);
        // The paper leaves Sizes.Wide free on each side and the list another Margin, so the board
        // adds both twice and the rows keep exactly RowWidth.
        var board = CenterTemplates.Board(canvas, width: RowWidth + 2 * (Margin + Sizes.Wide), height: 696);
        var paper = board.Paper("Paper").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 44, bottom: 76);
        board.TapedHeading("").Saying("HubList.Title");

        var nobody = paper.Picture("Connection/SwitchOn").Center(width: 600, height: 348);
        var list = paper.List<DevicesScrollRect>("Hubs", spacing: 0, Border.Of(sides: Margin)).Stretch(top: Sizes.Tight, bottom: Sizes.Tight);
        // The picture that asks to switch a hub on shows while the list has no height, which means
        // no rows.
        paper.Following(() => nobody.Enabled = list.Content!.Height == 0);

        var foot = board.Place("Foot").AlongBottom(height: 48, bottom: 20).Row(12, along: Align.Center);
        foot.Picture(Sign.Down, size: 28);
        foot.Text("Text", "", Letters.Body.OneLine).Saying("Center.Pull");

        // The pivot is put in the middle so that the badge pops up from its centre and not from
        // its top edge.
        var badge = paper.Picture("Disc").Named("Refreshing").Top(top: Sizes.Wide, width: 88, height: 88).PivotAt(0.5f, 0.5f).Tinted(Paints.Blue);
        var ring = badge.Picture(CenterPictures.Ring).Inset(18).FillingRound();

        home.AddComponent<DeviceOverviewView>(made =>
        {
            (made.Canvas, made.CloseButton, made.RowTemplate) = (canvas, CenterTemplates.CloseButton(board), new Template("Hub row", BuildRow));
            // The ring is both the picture that fills and the object that carries the spinner.
            made.Spinner = ring.With<RefreshSpinner>(spinner => (spinner.SpinnerImage, spinner.Curve) = (ring, Curve.EaseInOut(0, 0, 1, 1)));
            made.Anim = badge.Animated(Loading(Motions.Pop(from: 0)));
        });
    }

    /// <summary>
    /// Nothing leads back to Away: after the first load the badge goes between Coming and Going.
    /// The way from Going to Coming lets a load that starts early bring the badge back at once.
    /// </summary>
    private static AnimatorPlan Loading(Motion motion) => new AnimatorPlan()
        .Takes(ParameterKind.Bool, DeviceOverviewView.LoadingParameter)
        .State("Away", Motion.Standing(0, motion))
        .State("Coming", Motion.Coming(Motions.Usual, motion))
        .State("Going", Motion.Going(Motions.Slow, motion))
        .Go("Away", "Coming", Condition.Is(DeviceOverviewView.LoadingParameter))
        .Go("Going", "Coming", Condition.Is(DeviceOverviewView.LoadingParameter))
        .Go("Coming", "Going", Condition.IsNot(DeviceOverviewView.LoadingParameter));

    private static void BuildRow(EngineObject home)
    {
        var row = home.Area(Color.Clear).Sized(height: DeviceView.Height);
        // Two high and one below the row's edge, so it lies half in this row and half in the next.
        row.Area("Rule", Paints.Cut.WithAlpha(0.35f)).AlongBottom(height: 2, bottom: -1, left: Sizes.Gap, right: Sizes.Gap).PassingHits();
        // Made before the cover, so it lies beneath and shows when the cover is moved aside. With
        // a gap on either side it takes up REMOVE_WIDTH, so the two must change together.
        var off = row.Button("Switch off", Sign.Power, Paints.Red).Right(right: Sizes.Gap, width: DeviceView.REMOVE_WIDTH - 2 * Sizes.Gap, height: 112).Sounding();

        var content = row.Area("Cover", Color.Clear).Left(width: RowWidth, height: DeviceView.Height).Row(12, Border.Of(sides: 20));
        // Taken out of the row's layout, or it would push the other parts aside. As the list has
        // no spacing, the 6 left free above and below put 12 between the backgrounds of two rows.
        var background = content.Sliced("Round").OutOfLine().Stretch(top: RowGap, bottom: RowGap).PassingHits();
        var grip = content.Picture(Sign.Grip, size: Sizes.LeastTap).TakingHits();
        var number = content.Text("Number", "", Letters.Title.OneLine).Sized(width: 52);
        var hub = content.Picture("Hub", sprite: null).Sized(width: 150, height: 112);

        // The field starts disabled and then reads as a plain label.
        var name = content.Field("Name").Sized(width: 120, height: 72).GrowWide();
        (name.CharacterLimit, name.Enabled) = (14, false);
        name.Label!.Style = Letters.Heading.OfSize(36).OneLine.Unshrinking.Style;
        name.Marks!.Color = Color.White;
        var frame = name.GetComponent<Image>()!;
        // The frame turns green and takes touches only while the name can be edited; otherwise
        // touches go through to the cover. The number takes on whatever colour the name has.
        content.Following(() => (frame.Color, frame.TakesHits, number.Color) = (name.Enabled ? Paints.Green : Color.Clear, name.Enabled, name.Label.Color));

        var battery = content.Picture("Connection/BatteryFrame", width: 64).Named("Battery");
        // Lies inside the battery frame and needn't keep its aspect, so it can fill that space. It
        // starts full, and the amount is the part of its width that is drawn.
        var charge = battery.Picture("Connection/BatteryCharge").Stretch(left: 8, right: 13, top: 8, bottom: 8);
        (charge.KeepsAspect, charge.Mode, charge.Fill) = (false, ImageMode.Filled, new Fill(FillMethod.Horizontal, Amount: 1));
        var rename = content.Button("Rename", Sign.Pencil).Square(Sizes.Button).Sounding();

        row.With<DeviceView>(made =>
        {
            (made.Content, made.Background, made.ReorderImage, made.AddressNumberText, made.DeviceImage) = (content.RectTransform, background, grip, number, hub);
            (made.DeviceNameInputField, made.DeviceNameText, made.EditButton, made.DisconnectButton) = (name, name.Label, rename, off);
            (made.BatteryGroup, made.BatteryFrameImage, made.BatteryFillerImage) = (battery.Object, battery, charge);
        });
    }
}
