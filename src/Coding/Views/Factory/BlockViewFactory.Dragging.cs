using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>How a block comes out of the palette.</summary>
public sealed partial class BlockViewFactory
{
    /// <summary>Makes a block under the pointer, which drags it from then on.</summary>
    /// <param name="position">On the screen.</param>
    /// <returns>The new block's name; none for kinds of blocks that have no view.</returns>
    public string? InitiateBlockDrag(Vector2 position, IBlockDefinition definition, PointerEventData eventData)
    {
        if (CreateBlockViewOnCanvas(definition, SnapSystemFacade.RealSnapBlockWorld) is not { } view)
            return null;

        var root = (RectTransform)view.Transform.Parent!;
        canvasHandler.CurrentProgrammingCanvasView.SetAsChild(root);
        InitiateItemDrag(position, root, eventData);
        view.StartSizeAnimation(root);
        return view.SnapBlockView!.SnapBlock!.Name();
    }

    /// <summary>The rectangle that a new block would have, in its own units from its left snap point; none when it has no such point.</summary>
    public Rect? Measure(IInstructionBlockDefinition definition)
    {
        var view = (SnapBlockView)CreateInstructionView(definition, SnapSystemFacade.CreateSimpleSnapBlockWorld()).SnapBlockView!;
        var root = view.RectTransform;
        Rect? measured = view.SnapBlock!.GetSnapPointByName(BlockModelFactory.FlowInSnapPointName)?.AttachPoint is { } left
            ? new Rect(root.Rect.Position - root.PointToLocal(left.Position).AsVector2(), root.Size)
            : null;
        view.Destroy();
        return measured;
    }

    /// <summary>Puts the middle of something under the pointer, which drags it from then on.</summary>
    public void InitiateItemDrag(Vector2 position, RectTransform blockView, PointerEventData eventData)
    {
        var place = CameraManager.Instance.ProgrammingCamera.ScreenToWorld(new Vector3(position, 0));
        blockView.Position = place with { Z = blockView.Position.Z };
        blockView.AnchoredPosition += new Vector2(-0.5f, 0.5f) * blockView.Size;
        HandToPointer(blockView.Object, eventData);
    }

    /// <summary>Lets a pointer that is down drag something, as if it had been pressed on that.</summary>
    public static void HandToPointer(EngineObject item, PointerEventData eventData)
    {
        eventData.IsDragging = true;
        eventData.Dragged = eventData.Pressed = eventData.Entered = item;
        eventData.EventSystem?.Select(item);
        EventKinds.Down.Send(item, eventData);
        EventKinds.PotentialDrag.Send(item, eventData);
        EventKinds.BeginDrag.Send(item, eventData);
    }
}
