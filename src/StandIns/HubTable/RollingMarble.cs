using Engine.Ui;

namespace StandIns.HubTable;

/// <summary>Lies where the hub leans to: in the middle when that is level, at the rim when it stands on its edge.</summary>
internal sealed class RollingMarble : UiComponent
{
    public Lean Lean { get; set; } = null!;

    /// <summary>How far it can roll.</summary>
    public float Reach { get; set; }

    protected override void OnUpdate() => RectTransform.AnchoredPosition = Lean.Arrow / Lean.Most * Reach;
}
