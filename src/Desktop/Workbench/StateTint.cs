/*
 * Recolours an image on each update, by the state of the control on the same object.
 */
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Desktop.Workbench;

/// <summary>Colours the image beside a control by the control's state.</summary>
internal sealed class StateTint : UiComponent
{
    [Authored]
    public Color Resting { get; set; }

    /// <summary>
    /// Both components must be on the object, or the update throws. Each mix starts from Resting,
    /// so tints never pile up.
    /// </summary>
    protected override void OnUpdate() => GetComponent<Image>()!.Color = GetComponent<Selectable>()!.State switch
    {
        ControlState.Hovered => Color.Lerp(Resting, Color.White, 0.15f),
        ControlState.Pressed => Color.Lerp(Resting, Color.Black, 0.2f),
        ControlState.Disabled => Color.Lerp(Resting, Color.FromHex("#d8cdbb"), 0.75f),
        _ => Resting,
    };
}
