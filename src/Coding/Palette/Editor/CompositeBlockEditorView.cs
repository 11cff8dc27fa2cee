/*
 * Keeps one preview block on a button, and passes on the clicks of that button and of the
 * customize button as events. The preview is remade for each block type, and icon and colours go
 * straight to the one that stands there, so OnBlockTypeChanged has to come first. Before it the
 * other two calls do nothing, and a new preview knows nothing of what the old one was told.
 */
using System.Numerics;
using Programming;
using ZIB.Customization.Views.Interfaces;

namespace ZIB.Customization.Views;

internal sealed class CompositeBlockEditorView : GrowingView, ICompositeBlockEditorView
{
    private CompositeBlockPreview? blockPreview;

    public event Action? BlockTypeAndColorSelectionButtonClicked;

    public event Action? IconSelectionButtonClicked;

    [Authored]
    public Button CustomizeButton { get; set; } = null!;

    /// <summary>The preview lies on it.</summary>
    [Authored]
    public Button BlockButton { get; set; } = null!;

    [Authored]
    public Template PreviewInstruction { get; set; } = null!;

    [Authored]
    public Template PreviewReporter { get; set; } = null!;

    [Authored]
    public Template PreviewTrigger { get; set; } = null!;

    public AdornerWorldAnchor GetCustomizeButtonAdornerWorldAnchor()
    {
        var corners = new Vector3[4];
        CustomizeButton.Object.Place().GetWorldCorners(corners);
        return new AdornerWorldAnchor(corners, CustomizeButton.Transform.Position.Z);
    }

    public void OnBlockTypeChanged(BlockType blockType)
    {
        // The field is emptied before the switch, so that a type that throws there leaves no
        // reference to a destroyed preview.
        blockPreview?.Destroy();
        blockPreview = null;
        var template = blockType switch
        {
            BlockType.Instruction => PreviewInstruction,
            BlockType.Trigger => PreviewTrigger,
            BlockType.Reporter => PreviewReporter,
            _ => throw new ArgumentOutOfRangeException(nameof(blockType), blockType, "A composite block is an instruction, a trigger or a reporter."),
        };
        blockPreview = World.Instantiate(template, BlockButton.Transform).GetComponent<CompositeBlockPreview>()!.BottomLeft();
    }

    public void OnIconChanged(Sprite? sprite) => blockPreview?.UpdateIcon(sprite);

    public void OnColorSetChanged(BlockCategoryColorLibrary.ColorSet colorSet) => blockPreview?.UpdateMaterial(colorSet);

    protected override void OnCreated()
    {
        // The events are read at each click, so a listener that subscribes after creation is heard
        // too.
        CustomizeButton.Clicked += () => BlockTypeAndColorSelectionButtonClicked?.Invoke();
        BlockButton.Clicked += () => IconSelectionButtonClicked?.Invoke();
    }
}
