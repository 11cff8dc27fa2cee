/*
 * Gathers pointer events into one GuiPointer between frames, then hands it to the gui in
 * OnLateUpdate, where each enabled panel says its content anew. That pass leaves marks, which Draw
 * replays, and windows, which Covers uses to decide where pointers are caught. Show finds the
 * world's screen or makes one the first time.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Ui.Developer;

/// <summary>
/// Lies over everything that a world shows, and lets developers' panels draw there. Between their windows it lets
/// pointers through.
/// </summary>
[UpdateOrder(int.MaxValue)]
public sealed class DeveloperScreen : Graphic, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPotentialDragHandler, IDragHandler, IScrollHandler
{
    private readonly List<Component> panels = [];
    private readonly DeveloperGui gui = new();
    private GuiPointer pointer;

    /// <summary>Lets a panel draw from now on, as long as it lives.</summary>
    public static void Show<T>(T panel) where T : Component, IDeveloperPanel => For(panel.World).panels.Add(panel);

    public void OnPointerDown(PointerEventData eventData) =>
        pointer = pointer with { Position = eventData.Position, PressedAt = eventData.Position, WentDown = true, IsHeld = true };

    public void OnPointerUp(PointerEventData eventData) => pointer = pointer with { IsHeld = false };

    public void OnPointerClick(PointerEventData eventData) => pointer = pointer with { Position = eventData.Position, HasClicked = true };

    public void OnInitializePotentialDrag(PointerEventData eventData) => eventData.UsesDragThreshold = false;

    /// <summary>
    /// Several moves may arrive before the next pass, so they add up: 3 and then 4 pixels give 7.
    /// </summary>
    public void OnDrag(PointerEventData eventData) =>
        pointer = pointer with { Position = eventData.Position, Dragged = pointer.Dragged + eventData.Delta };

    /// <summary>
    /// PressedAt moves too, because the gui finds the topmost window by it; otherwise the wheel
    /// would be judged by the last press.
    /// </summary>
    public void OnScroll(PointerEventData eventData) =>
        pointer = pointer with { Position = eventData.Position, PressedAt = eventData.Position, Wheel = pointer.Wheel + eventData.ScrollDelta.Y };

    protected internal override void OnLateUpdate()
    {
        panels.RemoveAll(static panel => !panel.IsAlive());
        gui.BeginPass(new Vector2(World.Screen.Width, World.Screen.Height), pointer);
        // Counts by index because a panel may show another while it draws; a foreach would throw
        // when the list grows.
        for (var i = 0; i < panels.Count; i++)
        {
            if (!panels[i].IsActiveAndEnabled)
                continue;
            gui.BeginPanel();
            ((IDeveloperPanel)panels[i]).Draw(gui);
        }

        // Only after all panels have read it. Position and IsHeld stay, so a drag goes on into the
        // next frame.
        pointer = pointer.Rested();
        if (gui.EndPass())
            MarkChanged();
    }

    protected internal override void Draw(Painter painter, float opacity)
    {
        painter.Place(Matrix4x4.Identity);
        foreach (var mark in gui.Marks)
            mark.Draw(painter);
    }

    protected internal override bool Covers(Vector2 local)
    {
        // Window areas count from the lower left corner: with the rectangle's corner at (-400,
        // -300), local (0, 0) becomes (400, 300).
        var onScreen = local - RectTransform.Rect.Position;
        foreach (var window in gui.Windows)
        {
            if (window.Area.Contains(onScreen))
                return true;
        }

        return false;
    }

    private static DeveloperScreen For(World world)
    {
        if (world.FindComponent<DeveloperScreen>() is { } known)
            return known;

        var made = world.CreateObject("Developer Screen");
        made.KeepAcrossScenes();
        made.AddComponent<Canvas>().SortingLayer = int.MaxValue;
        return made.AddComponent<DeveloperScreen>();
    }
}
