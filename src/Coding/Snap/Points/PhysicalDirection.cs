namespace Modules.SnapSystem;

/// <summary>The side of its block on which a snap point sits and towards which it faces.</summary>
public enum PhysicalDirection
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
}
