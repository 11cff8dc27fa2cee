namespace Modules.SnapSystem;

/// <summary>A block as the snap engine sees it. The engine never makes blocks.</summary>
public interface ISnapBlock
{
    List<SnapPoint> SnapPoints { get; set; }

    /// <summary>The point by which it hangs from the block before it.</summary>
    SnapPoint? AnchorSnapPoint { get; set; }

    ISnapBlockView? View { get; set; }

    /// <summary>Whether it may be picked up.</summary>
    bool DragEnabled { get; set; }

    /// <summary>The pointer went down on its view, and a drag may follow.</summary>
    void OnPotentialDrag(PointerEventData eventData);

    void OnSingleTap(PointerEventData eventData);

    /// <summary>It is being deleted.</summary>
    void OnDeleteBlock();

    /// <summary>Names its view's object and stands for it in logs.</summary>
    string Name();

    SnapPoint? GetSnapPointByName(string name);
}
