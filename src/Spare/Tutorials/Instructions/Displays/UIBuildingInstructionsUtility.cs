using System.Numerics;
using Pivra;

namespace BuildingInstructions.UI;

/// <summary>Turns ways on the screen into the units of the canvas that it lies on.</summary>
public sealed class UIBuildingInstructionsUtility : Component
{
    private static readonly ClassWide<Canvas?> Measured = new();

    public static Vector2 GetDelta(Vector2 pointerEventDelta) => Measured.Value is { } canvas && canvas.IsAlive()
        ? pointerEventDelta / canvas.ScaleFactor
        : throw new InvalidOperationException($"No canvas is known: put a {nameof(UIBuildingInstructionsUtility)} on it.");

    protected override void OnCreated() => Measured.Value = Object.GetComponentInParent<Canvas>();
}
