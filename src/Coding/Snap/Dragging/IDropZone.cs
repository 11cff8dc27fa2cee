using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>An area of the screen that takes dropped blocks in place of the canvas.</summary>
public interface IDropZone
{
    /// <param name="pointerPosition">On the screen, seen through the camera.</param>
    bool IsOverDropZone(Vector2 pointerPosition, Camera? camera);

    bool WillAccept(IReadOnlyList<ISnapBlock> snapBlocks);

    /// <summary>Where dragged views belong while they are over the zone; none for their place on the canvas.</summary>
    Transform? DropZoneAsParent { get; }

    void ShowZoneAsSelected(bool selected);

    void ShowZoneAsRejecting();

    void ShowBlockAsOverZone(ISnapBlockView blockView);

    void ShowBlockAsNotOverZone(ISnapBlockView blockView);

    /// <summary>Takes the dropped blocks.</summary>
    void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks);
}
