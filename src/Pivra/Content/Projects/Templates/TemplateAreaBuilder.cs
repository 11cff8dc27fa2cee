/*
 * Lays out the template area: a heading, a sideways list of cards and, below it, a clipped
 * preview. The area starts at its collapsed height, and the RectTransformAnimationController gets
 * that and the expanded height to move between. Since the preview is stretched between a fixed top
 * and the area's lower edge, the area's height alone decides how much of the stage is seen. Build
 * connects the parts to the TemplateContentController, which receives a factory for cards instead
 * of finished ones.
 */
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A row of cards, and a painted stage that drops out below them.</summary>
internal static class TemplateAreaBuilder
{
    private const float CardsTop = 108;
    private const float CardHeight = 168;
    private const float CardWidth = 184;
    private const float CardGap = 32;

    /// <summary>For what sticks out of a card.</summary>
    private const float RowMargin = 20;

    /// <summary>What the curtains cover of each side.</summary>
    private const float CurtainWidth = 96;

    private const float StageHeight = 400;
    /// <summary>
    /// 108 + 168 + 8 = 284. The preview's opening begins at the same height, so a change here moves
    /// both.
    /// </summary>
    private const float Collapsed = CardsTop + CardHeight + 8;

    public static TemplateContentController Build(RectTransform content)
    {
        var area = content.Place("Templates").AlongTop(Collapsed);
        area.Place("Heading").Top(top: 58, width: 0, height: 0).TapedHeading("").Saying("Projects.Templates");
        var preview = BuildPreview(area);
        var row = BuildRow(area);
        var list = row.Content!;

        return area.With<TemplateContentController>(made =>
        {
            made.SelectedTemplateView = preview;
            // Each call of the template builds a new card straight into the list.
            made.TemplateScrollView = list.With<TemplateScrollViewController>(templates => (templates.ButtonTemplate, templates.ScrollRect) = (() => BuildCard(list), row));
            // Expanded, the area is 284 + 400 + Sizes.Wide high. The stage takes the lowest 400,
            // which leaves Sizes.Wide as the gap above it.
            made.RectTransformAnimationController = area.With<RectTransformAnimationController>(height =>
                (height.CollapsedHeight, height.ExpandedHeight, height.Duration) = (Collapsed, Collapsed + StageHeight + Sizes.Wide, Motions.Slow));
        });
    }

    /// <summary>Cards that fit stand in its middle.</summary>
    private static TemplateRow BuildRow(RectTransform area)
    {
        // The margin is added to the height and taken off the top: the list runs from 88 to 296,
        // and its cards still begin at 108. Without it the viewport would cut off what sticks out
        // of them.
        var row = area.Scroller<TemplateRow>("List", isSideways: true).AlongTop(CardHeight + 2 * RowMargin, top: CardsTop - RowMargin, left: CurtainWidth, right: CurtainWidth);
        var cards = row.Content!.Row(CardGap, Border.All(RowMargin), along: Align.Center).HugWidth();
        // Called once for the present width, then at each change of the viewport. Three cards need
        // 3 × 184 + 2 × 32 + 2 × 20 = 656; in a viewport of 800 the row is widened to 800 and
        // centres them, while a longer row keeps its own width and scrolls.
        FillRow();
        row.Viewport.SizeChanged += FillRow;
        return row;

        void FillRow() => cards.AtLeast(width: row.Viewport.Width);
    }

    private static TemplateButton BuildCard(RectTransform list)
    {
        var card = list.Place("Template").Sized(CardWidth, CardHeight).Pressable();
        // Stands out 11 on each side, which must stay within RowMargin, as must the 18 and 14 of
        // the plus.
        var chosen = card.Patch("Chosen", Paints.Yellow).Inset(-11).Fade(Motions.Quick);
        var paper = card.Paper("Paper").Stretch();
        var picture = paper.Picture("Picture", sprite: null).Inset(10);
        var doodle = paper.Picture("Projects/Doodle").Inset(14);
        // The doodle takes the picture's place for as long as that is disabled.
        doodle.Following(() => doodle.Enabled = !picture.Enabled);

        var plus = card.Key("Plus", Sign.Plus, Paints.Green).BottomRight(right: -18, bottom: -14).PivotAt(0.5f, 0.5f).Inactive();
        plus.Animated(Plans.Appearing(Motions.Usual, Motions.Pop(from: 0.2f)));
        var button = card.AsShellButton<TemplateButton>();
        button.With<SingleStep>();
        (button.Image, button.CornerPlus, button.CanvasGroupModifier) = (picture, plus.Object, chosen);
        chosen.Reset(isReverse: false);
        return button;
    }

    private static SelectedTemplateView BuildPreview(RectTransform area)
    {
        // Reaches 20 below the area, and the stage is raised by the same 20, so its lower edge
        // lies on the area's. Collapsed, the stage ends at 284, just where the opening begins, and
        // is clipped away entirely; as the area grows, it slides down into view.
        var opening = area.Place("Preview").Stretch(top: Collapsed, bottom: -20).Clipping();
        var stage = opening.Paper("Stage").Bottom(bottom: 20, width: ProjectsViewBuilder.Width, height: StageHeight);
        var scene = stage.Place("Scene").Inset(12).Clipping();
        scene.Picture("Projects/Stage").Stretch();
        // As high as the scene: 400 less the inset of 12 above and below.
        var overlay = scene.Picture("Overlay", sprite: null).Center(width: 1024, height: 376);
        var model = scene.Picture("Model", sprite: null).Center(width: 440, height: 340);
        var button = stage.With<SelectedTemplateButton>(made => (made.Image, made.OverlayImage, made.OverlayModifiers) = (model, overlay, [overlay.Fade(Motions.Slow), overlay.Pop(from: 1.08f, Motions.Slow)]));

        var fade = opening.Fade();
        fade.DisableRaycastOnNotOne = true;
        fade.Reset(isReverse: false);
        return opening.With<SelectedTemplateView>(view => (view.Button, view.CanvasGroupModifier) = (button, fade));
    }
}
