/*
 * Shows a picture whose opacity follows a slider. The first update brings slider and picture to
 * the authored transparency and then hides the picture.
 */
namespace BuildingInstructions.UI;

/// <summary>A see-through picture, by which an author lines up a page with another.</summary>
public sealed class UILightboardBuildingInstruction : UIBuildingInstructionElement, IEditToggleable
{
    [Authored]
    public float LightBoardTransparency { get; set; } = 0.5f;

    [Authored]
    public Slider DebugTransparencySlider { get; set; } = null!;

    public bool IsVisible => Object.ActiveSelf;

    /// <summary>
    /// Edit mode never brings up a hidden picture, since IsVisible is false then; leaving it hides
    /// one that is shown.
    /// </summary>
    public void SetEditToggle(IEditableController controller) => controller.OnEditModeToggled += isOn => SetVisibility(isOn && IsVisible);

    public void SetTransparency(float transparency) => (LightBoardTransparency, Image.Color) = (transparency, Color.White.WithAlpha(transparency));

    protected override void OnFirstUpdate()
    {
        DebugTransparencySlider.Value = LightBoardTransparency;
        // Attached after the start value is set, so the first colour comes from the explicit call
        // below.
        DebugTransparencySlider.ValueChanged += SetTransparency;
        SetTransparency(LightBoardTransparency);
        SetVisibility(false);
    }
}
