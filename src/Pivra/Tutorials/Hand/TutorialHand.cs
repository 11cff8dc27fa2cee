using System.Numerics;
using Modules.SnapSystem;
using Programming;
using Tutorial;
using static Tutorial.TutorialHandUtility;

namespace Halix;

/// <summary>
/// Shows the child what to do: a drag or a press, never both. What isn't there is shown nothing of. The child can't move
/// the canvas during a tutorial, so the hand has it moved when it has to go where no finger can.
/// </summary>
public sealed class TutorialHand : UiComponent
{
    /// <summary>In place of the number of a lane: behind the block.</summary>
    public const int WholeBlock = -1;

    /// <summary>Comes from above, for the palette. Rotations are degrees: 0 points to the right, 90 upwards.</summary>
    public const float HandRotationUpsideDown = 230;

    /// <summary>Comes from the lower left.</summary>
    public const float HandRotationFromLeft = 60;

    /// <summary>The share of the screen that the buttons and tongues around the canvas leave free, and the palette below.</summary>
    private static readonly Rect OpenView = Rect.FromMinMax(new Vector2(0.03f, 0.27f), new Vector2(0.88f, 0.86f));

    private static readonly Vector2 PlainBlock = 2 * DimensionConsts.UnitSize;

    /// <summary>In seconds. What a short program puts in the palette's place goes by itself.</summary>
    private const float PatienceWithWidgets = 1.5f;

    private ExecutionEngineEventHandler? execution;
    private CanvasInteractionEventHandler? canvas;
    private IAdornerInfo? editor;

    /// <summary>Shows again what it shows in the palette; none for a gesture elsewhere.</summary>
    private Action? paletteGesture;

    private float timeWithoutPalette;

    /// <summary>The pixels of the canvas that the gesture needs; none for a gesture elsewhere.</summary>
    private Func<Rect>? neededArea;

    private RectTransform? obstacle;
    private bool isAreaChecked;

    [Authored]
    public TutorialMoveHand DragHand { get; set; } = null!;

    [Authored]
    public TutorialPressHand PressHand { get; set; } = null!;

    [Authored]
    public UIForeshadowingBlockController ForeshadowingBlock { get; set; } = null!;

    public bool IsVisible => DragHand.IsVisible || PressHand.IsVisible;

    /// <summary>The ghost stays.</summary>
    public void HideTutorialHand()
    {
        (neededArea, paletteGesture) = (null, null);
        DragHand.Hide();
        PressHand.Hide(immediately: false);
    }

    public void HideForeshadowingBlock() => ForeshadowingBlock.HideBlock();

    public void ShowHandFromPaletteToCanvas(string sourceType) => ShowInPalette(() =>
    {
        if (TutorialUtility.FindBlockRectTransformInPalette(sourceType) is not { } entry)
            return;

        var from = HandSpot.On(entry);
        var size = new Vector2(entry.Width - BlockPaletteViewPadding, PlainBlock.Y);
        var to = HandSpot.InView(FindFreePlace(World.Screen.Size, size * from.Scale), asLargeAs: entry.Parent!);
        ShowDragHand(new HandMove(sourceType, from, to, IsFromPalette: true));
        ForeshadowingBlock.ShowStartBlock(to, size, entry.GetComponent<BlockPaletteView>()?.Definition?.Shape == BlockShape.Start);
    });

    /// <param name="snapPoint"><see cref="WholeBlock"/>, or else into the target's first lane.</param>
    public void ShowHandFromPaletteToBlock(string sourceType, string targetBlockId, int snapPoint) => ShowInPalette(() =>
    {
        // A block comes out of the palette with its middle under the finger.
        if (TutorialUtility.FindBlockRectTransformInPalette(sourceType) is { } entry && ZIBHub.Instance.MeasureBlock(sourceType) is { } block)
            ShowDragHandToBlock(sourceType, HandSpot.On(entry), block.Center, targetBlockId, snapPoint, isFromPalette: true);
    });

    /// <summary>Does nothing while a drag is being shown.</summary>
    /// <inheritdoc cref="ShowHandFromPaletteToBlock" path="/param"/>
    public void ShowHandFromBlockToBlock(string sourceBlockId, string targetBlockId, int snapPoint)
    {
        if (!DragHand.IsVisible && Uncover(sourceBlockId) is { } source)
            ShowDragHandToBlock(source.Definition.TypeName, GetGrip(source), GetBlockSnapPointOffset(), targetBlockId, snapPoint, isFromPalette: false);
    }

    /// <summary>From a block on the canvas onto something that lies over the canvas.</summary>
    public void ShowHandFromBlockInScreenSpace(string blockId, RectTransform target)
    {
        if (Uncover(blockId) is not { } block)
            return;

        var from = GetGrip(block);
        HideForeshadowingBlock();
        ShowDragHand(new HandMove(block.Definition.TypeName, from, HandSpot.InView(GetScreenRect(target).Center / World.Screen.Size, block.View!.RootGameObject.Transform), IsFromPalette: false));
        KeepInReach(() => from.Around(PlainBlock), clearOf: target);
    }

    /// <param name="part">Something on the block that is to be pressed in place of its body.</param>
    public void ShowHandPressOnCanvasBlock(string blockId, RectTransform? part = null)
    {
        if (Uncover(blockId) is not { } block)
            return;

        var spot = part is null ? GetGrip(block) : HandSpot.On(part);
        ShowPressHand(spot);
        KeepInReach(() => spot.Around(PlainBlock / 2));
    }

    public void ShowHandPressOnPaletteBlock(string blockType) => ShowHandPressInPalette(() => TutorialUtility.FindBlockRectTransformInPalette(blockType));

    public void ShowHandPressOnCreateModelBlock() => ShowHandPressInPalette(TutorialUtility.FindCreateModelBlockPaletteButton);

    public void ShowHandPressOnCreateAudioBlock() => ShowHandPressInPalette(TutorialUtility.FindCreateSoundBlockPaletteButton);

    /// <summary>For a program that would go on for ever.</summary>
    public void ShowHandPressOnStop() => ShowHandPressOn(UIManager.Instance.Get<DeviceConnectionPanel>()?.StopExecutionButton, HandRotationFromLeft);

    /// <param name="flip">For a point that is measured from the top, as those are that editors and dialogs report.</param>
    public void ShowHandPressInScreenSpace(Vector2 screenPoint, bool flip, float rotation)
    {
        var view = screenPoint / World.Screen.Size;
        ShowHandPressInViewSpace(flip ? view with { Y = 1 - view.Y } : view, rotation);
    }

    public void ShowHandPressInViewSpace(Vector2 viewPoint, float rotation) => ShowPressHand(HandSpot.InView(viewPoint, Transform), rotation);

    /// <summary>On the middle of any element, wherever that goes.</summary>
    public void ShowHandPressOn(Component? element, float? rotation = null)
    {
        if (element?.Transform is RectTransform place)
            ShowPressHand(HandSpot.On(place), rotation);
    }

    public void ShowPressHand(HandSpot spot, float? rotation = null)
    {
        (neededArea, paletteGesture) = (null, null);
        HideForeshadowingBlock();
        DragHand.Hide();
        PressHand.Show(spot, rotation);
    }

    public void ShowDragHand(HandMove move)
    {
        (neededArea, paletteGesture) = (null, null);
        PressHand.Hide(immediately: false);
        DragHand.Show(move);
    }

    protected override void OnEnabled()
    {
        DragHand.onDistanceToBlockChanged += ForeshadowingBlock.SetConnectedState;
        execution = ZIBHub.ExecutionEngineEventHandler;
        execution.onCalibrationCallBack += PressHand.OnCalibration;
        PressHand.OnCalibration(isRunning: false);
        canvas = ZIBHub.CanvasInteractionEventHandler;
        canvas.onAdornerOpened += OnEditorOpened;
        canvas.onAdornerClosed += OnEditorClosed;
    }

    protected override void OnDisabled()
    {
        DragHand.onDistanceToBlockChanged -= ForeshadowingBlock.SetConnectedState;
        execution?.onCalibrationCallBack -= PressHand.OnCalibration;
        canvas?.onAdornerOpened -= OnEditorOpened;
        canvas?.onAdornerClosed -= OnEditorClosed;
    }

    protected override void OnScreenChanged() => isAreaChecked = false;

    protected override void OnUpdate()
    {
        if (neededArea is not null && !isAreaChecked && !TutorialUtility.IsPointerDown())
            isAreaChecked = ZIBHub.Instance.TryRevealOnCanvas(neededArea(), FreeRoom());
        if (paletteGesture is not null)
            FollowPalette(paletteGesture);
    }

    /// <summary>Lays the block over any that would take its touch.</summary>
    private static IBlock? Uncover(string blockId)
    {
        var block = TutorialUtility.FindBlock(blockId);
        if (block is not null)
            SnapBlockManager.Instance.RaiseStrip(block);
        return block;
    }

    private void OnEditorOpened(IAdornerInfo opened)
    {
        editor = opened;
        this.CallAfter(0, CloseEditorInTheWay);
    }

    private void OnEditorClosed(IAdornerInfo closed) => editor = ReferenceEquals(closed, editor) ? null : editor;

    /// <summary>It closes by itself when a block comes out of the palette; elsewhere it would take the touch that the hand asks for.</summary>
    private void CloseEditorInTheWay()
    {
        if (editor is null || neededArea is null || DragHand.Move is { IsFromPalette: true })
            return;

        var needed = neededArea();
        var fromAbove = new Rect(needed.X, World.Screen.Size.Y - needed.YMax, needed.Width, needed.Height);
        if (editor.AdornerItemScreenRects.Any(fromAbove.Overlaps))
            ZIBHub.Instance.CloseActiveAdorner();
    }

    private void ShowHandPressInPalette(Func<RectTransform?> find) => ShowInPalette(() => ShowHandPressOn(find(), HandRotationUpsideDown));

    private void ShowInPalette(Action gesture)
    {
        gesture();
        (paletteGesture, timeWithoutPalette) = (gesture, 0);
    }

    /// <summary>The widgets of a running program take the palette's place, and many stay until stop is pressed.</summary>
    private void FollowPalette(Action gesture)
    {
        if (TutorialUtility.TryFindPaletteRoot() is { ActiveInHierarchy: true })
        {
            if (timeWithoutPalette > 0)
                ShowInPalette(gesture);
            return;
        }

        var wasPatient = timeWithoutPalette < PatienceWithWidgets;
        if (timeWithoutPalette == 0)
        {
            HideForeshadowingBlock();
            HideTutorialHand();
        }

        timeWithoutPalette += World.Clock.Delta;
        if (wasPatient && timeWithoutPalette >= PatienceWithWidgets)
            ShowHandPressOnStop();
        paletteGesture = gesture;
    }

    private void ShowDragHandToBlock(string sourceType, HandSpot from, Vector2 grip, string targetBlockId, int snapPoint, bool isFromPalette)
    {
        if (TutorialUtility.FindBlock(targetBlockId) is not { } target || GetSnapPoint(target, snapPoint)?.AttachPoint is not { } joint)
            return;

        var size = PlainBlock with { X = (ZIBHub.Instance.MeasureBlock(sourceType)?.Width ?? PlainBlock.X) + DimensionConsts.RightConnectorWidth };
        var (to, ghost) = (HandSpot.On(joint, grip), HandSpot.On(joint, new Vector2(size.X, -size.Y) / 2));
        ShowDragHand(new HandMove(sourceType, from, to, isFromPalette, grip));
        ForeshadowingBlock.ShowConnectingBlock(ghost, size);

        // A piece of the target is needed too, or the child wouldn't see what the block snaps to.
        var withTarget = HandSpot.On(joint, new Vector2(0, -size.Y / 2));
        KeepInReach(() => ghost.Around(size).Union(withTarget.Around(PlainBlock)).Union((isFromPalette ? to : from).Around(PlainBlock / 2)));
    }

    private void KeepInReach(Func<Rect> area, RectTransform? clearOf = null)
    {
        (neededArea, obstacle, isAreaChecked) = (area, clearOf, false);
        CloseEditorInTheWay();
    }

    private Rect FreeRoom()
    {
        var room = new Rect(OpenView.Position * World.Screen.Size, OpenView.Size * World.Screen.Size);
        if (!obstacle.IsAlive() || GetScreenRect(obstacle) is var taken && !taken.Overlaps(neededArea!()) && room.Contains(neededArea().Center))
            return room;

        return taken.Center.X < room.Center.X
            ? Rect.FromMinMax(room.Min with { X = taken.XMax }, room.Max)
            : Rect.FromMinMax(room.Min, room.Max with { X = taken.XMin });
    }
}
