/*
 * Builds the instructions screen once, from the canvas down to the page keys. Build makes the
 * blind and its sheet first, because the view, the keys and the leave button are placed on them.
 * It then creates the controller, whose setup receives the view from AddView and the keys from
 * AddKeys, and last the panel, which ties the controller, the canvas and the draggable blind
 * together. FollowOpenness adds the handlers that keep the tongue, the board's lower edge and the
 * handle's look in step with the blind. The margins depend on one another, so a change to one
 * constant moves several parts.
 */
using System.Numerics;
using BuildingInstructions.UI;
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>
/// A board over the whole screen with one large sheet on it: the model in the middle, the bricks to take and the goal at
/// the left, the signs at the right, and below them the keys that turn the pages.
/// </summary>
public static class InstructionsBuilder
{
    /// <summary>
    /// From the middle of the screen, so negative is left. AddKeys derives the gap between heading
    /// and keys from it, so that both stay clear of the tongue.
    /// </summary>
    public const float TongueX = -206;

    /// <summary>
    /// Height of the strip below the sheet. The sheet ends where it begins, and AddView adds it
    /// again to find the canvas's lower edge.
    /// </summary>
    private const float Rim = 104;
    /// <summary>
    /// The board overhangs the canvas by this much at the left, the right and the top. Insets
    /// within it are doubled to leave the same margin visible: 28 - 14 = 14.
    /// </summary>
    private const float Margin = 14;
    private const float KeyBottom = 22;
    private const float KeyWidth = 112;

    /// <summary>Of the canvas's width. A wider box would cover some of the model in the middle.</summary>
    private const float WidestBox = 0.2f;

    /// <summary>How far the tongue draws back while the board comes down, so that its handle ends up on the rim.</summary>
    private const float TongueRetreat = Sizes.Gap + Sizes.Button + KeyBottom;

    public static void Build(World world)
    {
        var canvas = AddCanvas(world);
        var root = canvas.Place("Instructions").Stretch();
        var blind = root.Blind("Blind", Sign.Book, Paints.Blue, TongueX, reach: 1);
        // The 20 at the bottom is what FollowOpenness computes for a closed blind, so the two must
        // change together.
        var board = blind.Board.Stretch(left: -Margin, right: -Margin, top: -Margin, bottom: 20);
        var rim = board.Place("Rim").AlongBottom(Rim, left: Margin, right: Margin);
        var sheet = blind.Room.Stretch(left: 2 * Margin, right: 2 * Margin, top: 2 * Margin, bottom: Rim).Paper("Sheet").Stretch();
        FollowOpenness(blind);

        // Made before the panel, which takes it as its Controller and subscribes to it.
        var controller = world.CreateObject("BuildingInstructionsController").AddComponent<BuildingInstructionsController>(made =>
        {
            made.View = AddView(sheet);
            AddKeys(rim, made);
        });
        // UpOrderInLayer is the canvas's order while closed and DownOrderInLayer the one for any
        // other state, so the pulled board changes places with the other canvases.
        root.Panel<UIBuildingInstructionsPanel>(made =>
        {
            (made.Canvas, made.UpOrderInLayer, made.DownOrderInLayer) = (canvas, CanvasOrder.Panels, CanvasOrder.PulledDown);
            (made.Controller, made.DragPanel) = (controller, blind.Panel);
            made.HideButton = sheet.ShellButton("Leave", Sign.Close, Paints.Grey).TopRight(right: Sizes.Gap, top: Sizes.Gap).Sounding(EAudioClip.ButtonBack);
        }).VisibleAtStart();
    }

    /// <summary>Its middle is the world's origin, where a double tap sends the picture.</summary>
    private static Canvas AddCanvas(World world)
    {
        var camera = world.CreateObject("InstructionsCamera").AddComponent<Camera>(made => made.Enabled = false);
        var canvas = world.PanelCanvas("InstructionsCanvas", CanvasOrder.Panels).SeenBy(camera);
        canvas.IsAmongOverlays = true;
        // PlaneDistance comes from the finished canvas. Set back by just that, the camera has the
        // canvas's plane at z = 0.
        camera.Transform.Position = new Vector3(0, 0, -canvas.PlaneDistance);
        return canvas;
    }

    /// <summary>Closed, the board lies tucked away with its shadow; open, it reaches the lower edge and the handle lies on it.</summary>
    private static void FollowOpenness(Blind blind)
    {
        // The face moves from the tongue to a carrier of the same place and size beside it. From
        // then on the two are separate objects, and Follow has to move both.
        var (board, tongue, face) = (blind.Board, blind.Tongue, blind.Panel.Handle!.Face());
        var carrier = tongue.Parent!.Place("Carrier");
        carrier.Top(-tongue.AnchoredPosition.Y, TongueX, tongue.Width, tongue.Height);
        face.Transform.SetParent(carrier, keepWorldPlacement: false);
        // The resting place is read once, before anything moves. Follow adds to it instead of to
        // the current position, so repeated calls don't add up.
        var (rest, book, up) = (tongue.AnchoredPosition, board.World.Sprite(Sign.Book), board.World.Sprite(Sign.Up));

        // Dragging and the animation after it report through different events. With only one of
        // them the tongue would stay behind during the other.
        blind.Panel.onDrag += Follow;
        blind.Panel.onNormalizedAnimation += Follow;

        void Follow(float openness)
        {
            // Openness runs from 0, closed, to 1, open. At 0.5 the tongue has gone up half of
            // TongueRetreat and the board's lower edge stands at 20 * 0.5 = 10.
            tongue.AnchoredPosition = carrier.AnchoredPosition = rest + new Vector2(0, TongueRetreat * openness);
            // Only Y changes: the board keeps the left overhang that Build gave it.
            board.OffsetMin = board.OffsetMin with { Y = 20 * (1 - openness) };
            (face.Sign!.Sprite, face.Paint) = openness > 0.9f ? (up, Paints.Grey) : (book, Paints.Blue);
        }
    }

    private static BuildingInstructionsView AddView(RectTransform sheet)
    {
        var window = sheet.Place("Window").Inset(4).Clipping();
        // The screen reaches past its clipping window, by 14 + 4 = 18 at the top and 104 + 4 = 108
        // at the bottom. This undoes the insets of sheet and window, so that the picture is
        // centred on the canvas and not on the smaller sheet.
        var screen = window.Place("Screen").Stretch(top: -Margin - 4, bottom: -Rim - 4);
        var main = screen.Picture("Main", sprite: null);
        // An invisible area 4000 units beyond the picture on each side, so that a touch beside a
        // small picture still counts as one on it.
        main.Area("Grip", Color.Clear).Inset(-4000);
        var column = sheet.Place("Overview").AlongLeft(width: 360, left: Sizes.Gap, top: Sizes.Tight, bottom: Sizes.Gap);
        // Its height of 76 is also the top inset of the parts box below, which therefore starts
        // right under the number.
        var number = column.Text("Number", "", Letters.Title.OfSize(60).Left).AlongTop(height: 76, left: Sizes.Tight);

        return sheet.With<BuildingInstructionsView>(view =>
        {
            view.MainElement = main.With<UIBuildingInstructionElement>(made =>
            {
                (made.Image, made.Container) = (main, window);
                (made.ResetDuration, made.ScaleBounce) = (Motions.Usual, 4);
                made.Padding = Border.All(0.02f);
            });
            view.StartImage = AddBox(column.Place("Goal").BottomLeft(), Paints.Board);
            view.Element = AddBox(column.Place("Parts").TopLeft(top: 76), Paints.Blue);
            // The middles of the two signs lie 72 + 96 = 168 apart. At the default size of 128
            // that leaves 40 units between them; larger sizes in the settings use this up.
            view.RotateMessage = AddSign(sheet.Place("Rotate").Right(right: Sizes.Wide, y: 72));
            view.EyeWarning = AddSign(sheet.Place("EyeWarning").Right(right: Sizes.Wide, y: -96));
            (view.RotateSprite, view.EyeWarningSprite) = (sheet.World.Sprite("Instructions/Rotate"), sheet.World.Sprite("Instructions/EyeWarning"));
            // The view and the elements overview share this one text.
            view.PageText = number;
            view.ElementsOverview = column.With<UIElementsOverview>(made => (made.TextElement, made.Gap) = (number, Sizes.Tight));
        });
    }

    private static UIBuildingInstructionElementResizeable AddBox(RectTransform box, Color paint)
    {
        // The edge is drawn first and the ground, inset by 3, on top of it, so that a rim of 3
        // units stays visible. The picture comes last, above both.
        box.Sliced("Round").Named("Edge").Tinted(Color.Lerp(paint, Paints.Paper, 0.35f));
        box.Sliced("Round").Named("Ground").Inset(3).Tinted(Color.Lerp(paint, Color.White, 0.88f));
        var picture = box.Picture("Picture", sprite: null);
        return box.With<UIBuildingInstructionElementResizeable>(made =>
        {
            (made.Image, made.MinimumSize, made.EdgeBuffer, made.ContentScale) = (picture, new Vector2(112), new Vector2(24), 0.7f);
            made.MaxWidthOfCanvas = WidestBox;
        });
    }

    /// <summary>It pops up with its page, so that it isn't overlooked.</summary>
    private static UIStaticElement AddSign(RectTransform place)
    {
        // The 128 is only a start: InstructionPages gives each sign element the size from the
        // settings.
        var picture = place.Sized(128, 128).Picture("Sign", sprite: null);
        picture.Animated(Plans.Appearing(Motions.Slow, Motions.Pop(from: 0.2f)));
        return place.With<UIStaticElement>(made => made.Image = picture);
    }

    private static void AddKeys(RectTransform rim, BuildingInstructionsController controller)
    {
        // With TongueX at -206 the heading ends 80 + 206 = 286 units left of the middle, and the
        // keys below start at -206 + 96 = -110. The tongue hangs in the gap between.
        var heading = rim.Place("Left").Spanning(toX: 0.5f).Place("Heading").Stretch(left: Sizes.Wide, right: 80 - TongueX, top: 18, bottom: KeyBottom + 2);
        heading.Sliced("Tape").PassingHits().Turned(1).Text("Text", "", Letters.Heading.Centered.OneLine).Inset(Sizes.Tight).Saying("Instructions.Heading");

        var keys = rim.Place("Right").Spanning(fromX: 0.5f).Place("Keys").AlongBottom(Sizes.Button, KeyBottom, left: TongueX + 96, right: Sizes.Wide);
        controller.BackButton = keys.ShellButton("Previous", Sign.Previous).Left(width: KeyWidth).TurningPages().Sounding(EAudioClip.BuildingInstructionsBack);
        controller.ForwardButton = keys.ShellButton("Next", Sign.Next, Paints.Green).Right(width: KeyWidth).TurningPages();
        (controller.ForwardSprite, controller.DoneSprite) = (rim.World.Sprite(Sign.Next), rim.World.Sprite(Sign.Tick));

        // Both insets are a key's width and a gap, so the slider fits between the two keys. A
        // wider key needs no change here.
        var slider = controller.Slider = keys.Slider("Pages").Across(Sizes.Line, left: KeyWidth + Sizes.Wide, right: KeyWidth + Sizes.Wide);
        // Without this the knob could stop between two pages.
        slider.HasWholeNumbers = true;
        // The number takes the place of the knob's disc.
        slider.Knob!.Find("Disc")!.Inactive();
        controller.SliderText = slider.Knob.Text("Number", "1", Letters.Caption.OneLine).Stretch(bottom: 7);
    }
}
