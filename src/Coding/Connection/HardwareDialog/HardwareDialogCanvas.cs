/*
 * Gives the hub list's canvas an order that can be set and a readable scale, and keeps its object
 * when scenes change.
 */
namespace Pivra.Connection;

public sealed class HardwareDialogCanvas : Component
{
    [Authored]
    public Canvas Canvas { get; set; } = null!;

    public int SortingOrder
    {
        get => Canvas.Order;
        set => Canvas.Order = value;
    }

    /// <summary>Pixels for a unit.</summary>
    public float Scale => Transform.AccumulatedScale.X;

    protected override void OnCreated() => Object.KeepAcrossScenes();
}
