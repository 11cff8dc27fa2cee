using System.Numerics;
using Pivra;

namespace Programming;

/// <summary>A slot of the palette's strip: a block to be pulled out, or a button that makes a new one.</summary>
public sealed class BlockPaletteView : UiComponent
{
    public const float GreyedoutAlpha = 0.5f;

    private static readonly Material GreyMaterial = new(new GreyLook()) { ["_Saturate"] = 0, ["_Light"] = 0.8f };
    private static readonly ClassWide<long?> LastClickFrame = new();

    /// <summary>Whether the action of any view has begun in this frame.</summary>
    public static bool ClickedThisFrame => LastClickFrame.Value == App.World.Clock.Frame;

    /// <summary>None on buttons.</summary>
    [Authored]
    public IBlockDefinition? Definition { get; set; }

    /// <summary>What a tap does, if anything.</summary>
    public PaletteSpecialAction? SpecialAction { get; set; }

    [Authored]
    public Image IconImage { get; set; } = null!;

    /// <summary>Its least width and height are those of the slot.</summary>
    [Authored]
    public LayoutElement LayoutElement { get; set; } = null!;

    [Authored]
    public CanvasGroup CanvasGroup { get; set; } = null!;

    [Authored]
    public MarkingSlot MarkingContainer { get; set; } = null!;

    public bool IsGreyedOut { get; private set; }

    public bool IsMarked => MarkingContainer.IsMarked;

    public List<BackgroundMaterialHandler> BackGroundHandlers => field ??= Object.GetComponentsInChildren<BackgroundMaterialHandler>(withInactive: true);

    /// <summary>Makes a new block under the pointer, which drags it from then on.</summary>
    public void InstantiateBlock(Vector2 touchPosition, PointerEventData eventData)
    {
        if (!InteractionLifespan.CurrentInteractionIsInterruptable || SpecialAction is NewBlockSpecialAction || Definition is null)
            return;

        InteractionLifespan.SetInteraction(new PaletteScrollView.PaletteViewInstantiation());
        if (BlockViewFactory.Instance.InitiateBlockDrag(touchPosition, Definition, eventData) is not { } name)
        {
            InteractionLifespan.SetInteraction(null);
            return;
        }

        // It is made on the canvas, below the palette, and only a move brings it to the front.
        EventKinds.Drag.Send(eventData.Dragged!, eventData);
        PaletteManager.Instance.BlockInstantiated(name);
    }

    /// <summary>At most one action begins in a frame.</summary>
    public void ExecuteSpecialAction(BlockPaletteView blockPaletteView)
    {
        if (ClickedThisFrame)
            return;

        LastClickFrame.Value = World.Clock.Frame;
        SpecialAction?.OnClick(blockPaletteView);
    }

    public void ShowIcon(Sprite? icon) => (IconImage.Sprite, IconImage.Enabled) = (icon, icon is not null);

    public void SetGreyedOut(bool grey)
    {
        if (IsGreyedOut == grey)
            return;

        IsGreyedOut = grey;
        CanvasGroup.Alpha = grey ? GreyedoutAlpha : 1;
        BackGroundHandlers.ForEach(handler => handler.SetSaturationLevel(grey ? 0 : 1));
        IconImage.Material = grey ? GreyMaterial : null;
    }

    /// <summary>The caller starts the queue.</summary>
    public void AddLayoutElementWidthAnimationToQueue(float startWidth, float targetWidth, Action? onComplete) =>
        Queue(PaletteAnimationConsts.LayoutMinWidthAnimationTime, onComplete, share =>
        {
            LayoutElement.MinWidth = float.Lerp(startWidth, targetWidth, share);
            PaletteManager.Instance.PaletteScrollView.DoUpdate();
        });

    /// <summary>Grows from nothing, or shrinks to nothing. The caller starts the queue.</summary>
    public void AddBlockScaleAnimationToQueue(Action? onComplete, bool invert) =>
        Queue(PaletteAnimationConsts.BlockSizeAnimationTime, onComplete, share => Transform.LocalScale = new Vector3(invert ? 1 - share : share));

    public void SetMarkingState(string blockTypeName, bool marked, PaletteHandler paletteHandler)
    {
        if (marked)
            MarkingContainer.Mark(() => paletteHandler.CreateBlockMarking(blockTypeName));
        else
            RemoveMarking();
    }

    public void RemoveMarking() => MarkingContainer.Clear();

    /// <summary>It shows its start at once, and comes to its end even when the view doesn't live to see it.</summary>
    private void Queue(float seconds, Action? onComplete, Action<float> show)
    {
        Step(0);
        AnimationHelper.Instance.AddToQueue(AnimationHelper.Instance.CreateAnimation(null, Step, onComplete, seconds), blocking: true, seconds);

        void Step(float progress)
        {
            if (this.IsAlive())
                show(Math.Clamp(progress, 0, 1));
        }
    }
}
