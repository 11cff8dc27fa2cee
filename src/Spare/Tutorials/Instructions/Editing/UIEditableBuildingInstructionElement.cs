/*
 * Carries changes made on the screen back into the document's element, whose position and zoom are
 * kept free of the screen's scale factor. SetSize and SetPosition note the element's values as
 * defaults, and ResetPositionAndSize puts these back. Move, MovePixel and Zoom first act on the
 * picture through the base class and then save if edit mode is on. Snapping and gliding save
 * through the same UpdateSavedPosition.
 */
using System.Numerics;

namespace BuildingInstructions.UI;

/// <summary>In edit mode it writes where it is moved, and how it is zoomed, into the document.</summary>
public sealed class UIEditableBuildingInstructionElement : UIBuildingInstructionElement, IEditToggleable
{
    private const float LeastSavedGlide = 0.01f;

    private bool editModeEnabled;
    private float defaultZoomValue;
    private Vector2 defaultPosition;
    private bool initialDraggable;

    /// <summary>
    /// Leaving edit mode gives back the dragging noted in OnCreated, so an element that was
    /// draggable from the start stays so in both modes.
    /// </summary>
    public void SetEditToggle(IEditableController controller) =>
        controller.OnEditModeToggled += isOn => (editModeEnabled, IsDraggable) = (isOn, isOn || initialDraggable);

    public override void SetSize()
    {
        base.SetSize();
        // Without an element the earlier default stays.
        defaultZoomValue = Element?.ZoomValue ?? defaultZoomValue;
    }

    public override void SetPosition()
    {
        base.SetPosition();
        defaultPosition = Element?.Position ?? defaultPosition;
    }

    /// <summary>Back to the values that the element came with.</summary>
    public override void ResetPositionAndSize()
    {
        // The defaults go into the element before the zoom is calculated and the base class
        // resets, so that both find the restored values.
        Element?.Position = defaultPosition;
        Element?.ZoomValue = defaultZoomValue;
        CalculateZoomValue();
        base.ResetPositionAndSize();
    }

    public override void Move(Vector2 delta)
    {
        base.Move(delta);
        if (editModeEnabled)
            UpdateSavedPosition();
    }

    public override void MovePixel(Vector2 delta)
    {
        base.MovePixel(delta);
        if (editModeEnabled)
            UpdateSavedPosition();
    }

    public override void Zoom(float delta)
    {
        ZoomValue += delta;
        // The override in this class would take the element's zoom, perhaps already edited, as the
        // new default, and a reset could no longer undo it.
        base.SetSize();
        if (!editModeEnabled || Element is null)
            return;

        // Takes the screen's scale out again: a zoom of 3 at a scale factor of 2 is saved as 1.5.
        Element.ZoomValue = ZoomValue / Settings.ScaleFactor;
        World.Log.Log(FormattableString.Invariant($"EDIT: Zoom value: {Element.ZoomValue} scalefactor: {1 / Settings.ScaleFactor}"));
    }

    /// <summary>Puts one of its edges on a line with the same edge of another.</summary>
    public void SnapToElement(UIElement other, SnappingDirection direction)
    {
        if (Element is null || other.Element is null)
            return;

        // Equal zooms give a growth of 1; 1.5 against 1 gives 1.25.
        var growth = (Element.ZoomValue - other.Element.ZoomValue) * 0.5f + 1;
        // How far this element sticks out beyond the other on each side when both share a centre.
        // At a growth of 1, widths of 300 and 200 give 50, so Left sets X to the other's X + 50
        // and Right to X - 50. It is negative for the smaller element, which turns the shift
        // round.
        var overhang = (growth * Element.Size - other.Element.Size) / 2;
        var (own, others) = (Picture.AnchoredPosition, other.Image.RectTransform.AnchoredPosition);
        Picture.AnchoredPosition = direction switch
        {
            SnappingDirection.Top => own with { Y = others.Y - overhang.Y },
            SnappingDirection.Left => own with { X = others.X + overhang.X },
            SnappingDirection.Right => own with { X = others.X - overhang.X },
            SnappingDirection.Bottom => own with { Y = others.Y + overhang.Y },
            _ => own,
        };
        UpdateSavedPosition();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        initialDraggable = IsDraggable;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (DragGlide.Length() > LeastSavedGlide)
            UpdateSavedPosition();
    }

    private void UpdateSavedPosition() => Element?.Position = Picture.AnchoredPosition / Settings.ScaleFactor;
}
