/*
 * Builds the view of the composite block editor: a board with a card as the block button, a brush
 * button, and three preview templates, one for each kind of block. The templates share the
 * function Preview and differ in size, end pieces and icon place; the view receives them along
 * with the buttons.
 */
using Cardboard;
using ZIB.Customization.Views;

namespace Programming;

/// <summary>A label that hangs from the upper edge of the screen: the block on a card, and a brush beside it.</summary>
internal static class CompositeBlockEditorTemplate
{
    private const float CardWidth = 136;
    private const float CardHeight = 104;
    /// <summary>
    /// Shrinks blocks to fit the card: the widest, the trigger at 186 by 154, becomes about 97 by
    /// 80 on 136 by 104.
    /// </summary>
    private const float BlockScale = 0.52f;

    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.Toolbar);
        // The board begins 12 units above the screen's edge, so that it seems to hang from it.
        var bar = canvas.Board("CompositeBlockEditor").Top(top: -12, x: -130, width: 256, height: 160);

        var card = bar.Paper("BlockButton").BottomLeft(left: Sizes.Gap + 2, bottom: Sizes.Gap + Sizes.Cut, width: CardWidth, height: CardHeight).PivotAt(0.5f, 0.5f);
        var blockButton = card.Pressable().With<Button>();
        var customizeButton = bar.Button("CustomizeButton", Sign.Brush).Right(right: Sizes.Gap + 2, y: -2);
        customizeButton.With<SingleStep>();

        canvas.With<CompositeBlockEditorView>(made =>
        {
            (made.BlockButton, made.CustomizeButton) = (blockButton, customizeButton);
            made.PreviewInstruction = Preview("Instruction", width: 160, height: 154, "instructionLeft", 38, "instructionRight", iconX: 0);
            made.PreviewTrigger = Preview("Trigger", width: 186, height: 154, "startLeft", 85, "instructionRight", iconX: 10);
            made.PreviewReporter = Preview("Reporter", width: 180, height: 104, "reporterLeft", 28, "reporterRight", iconX: 0, hasKnob: true);
        });
    }

    /// <summary>Its sizes are in the units of blocks.</summary>
    private static Template Preview(string kind, float width, float height, string left, float leftWidth, string right, float iconX, bool hasKnob = false) => new(kind + "Preview", home =>
    {
        var preview = home.Place().BottomLeft(width: CardWidth, height: CardHeight);
        var body = preview.Place("Body").Center(width: width, height: height).Scaled(BlockScale);
        body.Enamelled("Left", left).AlongLeft(leftWidth);
        // The right piece fills what the left one leaves: 160 - 38 = 122 units for an instruction.
        body.Enamelled("Right", right).Stretch(left: leftWidth);
        if (hasKnob)
            DataBackgroundTemplate.AddKnob(body).Sprite = BodyParts.Sprite("reporter_snapKnob_Num");

        // Leaves 12 units above and below in low blocks: a height of 104 gives an icon of 80,
        // while 154 would give 130 and is capped at 96.
        var size = MathF.Min(96, height - 24);
        var icon = body.Pictogram("Icon").Center(x: iconX, width: size, height: size);
        preview.With<CompositeBlockPreview>(made => made.IconImage = icon);
    });
}
