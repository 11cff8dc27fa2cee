/*
 * Builds the hints' blind: a row of tabs on top, two sheets below, and a rim with the heading, the
 * handle and the close key. The parts are handed to UIHintsPanel, HintsController and
 * HintTabsController, which fill and move them. The sheets' layout isn't set by those: a follower
 * on the content derives it from which images are enabled and whether the video is active.
 */
using System.Globalization;
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A board with two sheets side by side: what is to happen, and the program that does it. One alone takes the room of both.</summary>
public static class HintsBuilder
{
    /// <summary>
    /// The number of tabs built, and so the most hints that can be reached by one.
    /// </summary>
    public const int MostHints = 5;

    private const float TongueX = InstructionsBuilder.TongueX + 144;
    private const float TabsHeight = Sizes.Button + Sizes.Gap;
    private const float Rim = 108;
    /// <summary>
    /// The part of the width that the picture's sheet gets when there is a program beside it.
    /// </summary>
    private const float PictureShare = 0.38f;

    /// <summary>In pixels: fewer would be blurred on the sheet.</summary>
    private const float LeastProgramWidth = 640;

    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("HintsCanvas", CanvasOrder.Panels);
        var root = canvas.Place("Hints").Stretch();
        var blind = root.Blind("Blind", Sign.Bulb, Paints.Yellow, TongueX).RisingOverPanels(canvas);
        var room = blind.Room.Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 44, bottom: Rim);
        var content = room.Place("Sheets").Stretch(top: TabsHeight);

        root.Panel<UIHintsPanel>(made =>
        {
            (made.DragPanel, made.DragTab) = (blind.Panel, blind.Panel.Handle!);
            made.DragDownButtonHideModifier = Leaving(blind.Tongue, up: 130);
            made.HintsController = canvas.With<HintsController>();
            made.TabsController = AddTabs(room, content);
            AddSheets(content, made);
            AddRim(blind.Board, made);
        }).VisibleAtStart();
    }

    private static UITranslateModifier Leaving(RectTransform thing, float up)
    {
        // Slide leads from the offset to the resting place. With the ends swapped, playing
        // forwards moves the thing away, which is what the controllers expect of their hide
        // modifiers.
        var slide = thing.Slide(fromY: up);
        slide.SetPositions(from: slide.To, to: slide.From);
        return slide;
    }

    private static void AddRim(RectTransform board, UIHintsPanel panel)
    {
        var rim = board.Area("Rim", Color.Clear).AlongBottom(Rim);
        // The heading lies on the rim, so it has to let hits through for the rim's handle to get
        // them.
        var heading = rim.Sliced("Tape").Left(left: Sizes.Wide, y: 2, width: 300, height: 56).PassingHits().Turned(1);
        heading.Text("Heading", "", Letters.Heading.Centered.OneLine).Inset(Sizes.Tight).Saying("Hints.Heading");
        rim.Picture(Sign.Grip, size: 48).Center(y: 2).Tinted(Paints.Cut).Transform.LocalScale = new(2, 1, 1);
        panel.ContentDragTab = rim.With<DragDownButton>();
        panel.closeButton = board.ShellButton("Close", Sign.Tick, Paints.Green).BottomRight(right: Sizes.Wide, bottom: 26, width: 128);
    }

    private static void AddSheets(RectTransform content, UIHintsPanel panel)
    {
        var left = content.Place("Left").Stretch();
        var right = content.Place("Right").Stretch();
        var pictureSheet = left.Paper("Paper").Stretch();
        var picture = panel.ContentImage = pictureSheet.Picture("Picture", sprite: null).Inset(Sizes.Gap);
        // The video lies in the same place as the picture and starts inactive; UIHintsPanel shows
        // one or the other.
        var video = panel.videoButton = pictureSheet.Place("Screen").Inset(Sizes.Gap).VideoTile("Video").Inactive();
        var code = panel.HintJsonImage = right.Paper("Paper").Stretch().Picture("Program", sprite: null).Inset(Sizes.Wide);
        // Enabled is what the layout below goes by, so empty images must start disabled.
        picture.Enabled = code.Enabled = false;

        content.Following(() =>
        {
            // The close-up keeps the texture of the whole picture, so the two compare equal
            // afterwards and the search for the used part runs only once for each new picture.
            if (code.Sprite?.Texture != code.OverrideSprite?.Texture)
                code.OverrideSprite = code.Sprite is { } whole ? CloseUp(whole.Texture) : null;

            var hasPicture = picture.Enabled || video.Object.ActiveSelf;
            // Without a picture or video the split is 0 and the program gets everything; with both
            // it is 0.38, leaving 0.62 for the program; with a picture alone it is 1 and the right
            // sheet is switched off.
            var (split, gap) = !hasPicture ? (0, 0) : code.Enabled ? (PictureShare, Sizes.Tight) : (1, 0);
            left.Object.SetActive(hasPicture);
            right.Object.SetActive(split < 1);
            (left.AnchorMax, left.OffsetMax) = (new(split, 1), new(-gap, 0));
            (right.AnchorMin, right.OffsetMin) = (new(split, 0), new(gap, 0));
        });
    }

    /// <summary>A short program lies small in the middle of its picture.</summary>
    private static Sprite CloseUp(Texture picture)
    {
        // A texture without readable pixels, or one in which no used part is found, is shown
        // whole.
        if ((picture as PixelTexture)?.FindUsedPart() is not { } used)
            return new Sprite(picture);

        // A program 301 wide lacks 339 pixels, so 169.5 is rounded up to 170 on each side and the
        // part becomes 641 wide. One of 640 or more gets no margin.
        var margin = MathF.Ceiling(MathF.Max(LeastProgramWidth - used.Width, 0) / 2);
        var part = used with { X = used.X - margin, Width = used.Width + 2 * margin };
        // The margin may reach past the picture: a part starting at 100 with a margin of 170 would
        // begin at -70, and is cut off at 0.
        return new Sprite(picture, part.Intersection(new Rect(0, 0, picture.Width, picture.Height)));
    }

    private static HintTabsController AddTabs(RectTransform room, RectTransform content)
    {
        var row = room.Place("Tabs").AlongTop(Sizes.Button).Row(Sizes.Gap, along: Align.Center);
        return room.With<HintTabsController>(made =>
        {
            // The labels count from 1, but a tab's place in this list is the index of its hint, so
            // the order matters.
            made.HintDragTabs = [.. Enumerable.Range(1, MostHints).Select(number => AddTab(row, number.ToString(CultureInfo.InvariantCulture)))];
            (made.HideModifier, made.ContentTransform) = (Leaving(row, up: 2 * TabsHeight), content);
        });
    }

    private static HintDragTab AddTab(RectTransform row, string number)
    {
        var key = row.Key("Tab" + number, sign: null, Paints.Grey).Sized(112, Sizes.Button);
        key.With<Selectable>().Sounding();
        var pop = key.Pop(from: 0.9f, Motions.Quick);
        return key.With<HintDragTab>(made => (made.Modifiers, made.UnselectedSprite, made.SelectedSprite) = ([pop], Look("Off", Paints.Grey), Look("On", Paints.Yellow)));

        // Each look is a full face of the key with its own bulb and number. Both are made, and
        // HintDragTab shows one of them at a time.
        EngineObject Look(string name, Color paint)
        {
            var patch = key.Patch.Patch(name, paint);
            patch.Picture(Sign.Bulb).Center(x: -17).Tinted(Paints.Over(paint));
            patch.Text("Number", number, Letters.Heading.Centered.In(Paints.Over(paint))).Stretch(left: 36);
            return patch.Object;
        }
    }
}
