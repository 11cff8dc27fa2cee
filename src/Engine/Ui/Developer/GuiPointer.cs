using System.Numerics;

namespace Engine.Ui.Developer;

/// <summary>What the pointer did on the developers' windows since the last pass, in pixels from the lower left.</summary>
internal record struct GuiPointer(Vector2 Position, Vector2 PressedAt, Vector2 Dragged, float Wheel, bool WentDown, bool IsHeld, bool HasClicked)
{
    public readonly GuiPointer Rested() => this with { Dragged = default, Wheel = 0, WentDown = false, HasClicked = false };
}
