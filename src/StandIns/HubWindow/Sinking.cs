using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Controls;

namespace StandIns.HubWindow;

/// <summary>Lets a control go down while it is pressed, come up a little to meet the pointer, and pale while it is locked.</summary>
internal sealed class Sinking : UiComponent
{
    private const float Depth = 2;
    private const float PressedSize = 0.95f;
    private const float HoveredSize = 1.04f;

    private Vector2 home;

    /// <summary>What pales; none for a control that is never locked.</summary>
    public Image? Paint { get; set; }

    /// <summary>The paint's own, while it isn't locked.</summary>
    public Color Color { get; set; }

    protected override void OnCreated() => home = RectTransform.AnchoredPosition;

    protected override void OnUpdate()
    {
        var state = GetComponent<Selectable>()!.State;
        Paint?.Color = state == ControlState.Disabled ? Craft.Pale : Color;
        RectTransform.AnchoredPosition = state == ControlState.Pressed ? home - new Vector2(0, Depth) : home;
        RectTransform.LocalScale = new Vector3(state switch
        {
            ControlState.Pressed => PressedSize,
            ControlState.Hovered => HoveredSize,
            _ => 1,
        });
    }
}
