namespace Halix;

/// <summary>The parts of a drag-down panel.</summary>
/// <param name="Room">The room on its board.</param>
/// <param name="Tongue">Hangs from the board and carries the handle.</param>
public sealed record Blind(DragDownPanel Panel, RectTransform Room, RectTransform Tongue)
{
    public RectTransform Board => (RectTransform)Room.Parent!;
}
