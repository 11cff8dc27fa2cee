using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Shows a graphic only while the toggle beside it is on.</summary>
[Needs(typeof(Toggle))]
public sealed class ToggleMark : UiComponent
{
    [Authored]
    public Graphic Mark { get; set; } = null!;

    protected internal override void OnCreated()
    {
        var toggle = GetComponent<Toggle>()!;
        toggle.ValueChanged += isOn => Mark.Enabled = isOn;
        Mark.Enabled = toggle.IsOn;
    }
}
