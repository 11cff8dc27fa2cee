using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Reads the fingers and then the mouse, and hands them to the event system. Derive from it to make further events of
/// them; the one that was added last to the event system's object is the one that runs.
/// </summary>
public class PointerInputModule : Component
{
    protected EventSystem EventSystem => GetComponent<EventSystem>()
        ?? throw new InvalidOperationException($"'{Object.Name}' has an input module, but no event system. Put them on one object.");

    /// <summary>Runs once a frame while the event system is switched on.</summary>
    protected internal virtual void Process()
    {
        var input = World.Input;
        for (var i = 0; i < input.TouchScreen.Touches.Count; i++)
            Process(input.TouchScreen.Touches[i]);
        if (input.Mouse.IsPresent || input.Mouse.HasLeft)
            Process(input.Mouse);
        PassKeys(input.Keyboard);
    }

    /// <summary>The event data that goes with a finger.</summary>
    protected PointerEventData PointerOf(in Touch touch) => EventSystem.PointerOf(touch.Id, touch.Position);

    private void Process(in Touch touch) => EventSystem.Step(PointerOf(touch), new PointerReading(touch.Position)
    {
        WentDown = touch.Phase == TouchPhase.Began,
        WentUp = !touch.IsDown,
        IsLost = touch.Phase == TouchPhase.Lost,
        IsGone = !touch.IsDown,
        ClickCount = touch.TapCount,
    });

    private void Process(Mouse mouse) => EventSystem.Step(EventSystem.PointerOf(PointerEventData.MousePointer, mouse.Position), new PointerReading(mouse.Position)
    {
        WentDown = mouse.WentDown,
        WentUp = mouse.WentUp,
        IsLost = mouse.IsLost,
        IsGone = !mouse.IsPresent,
        ClickCount = mouse.ClickCount,
        Scroll = mouse.Wheel,
    });

    private void PassKeys(Keyboard keyboard)
    {
        for (var i = 0; i < keyboard.Strokes.Count; i++)
        {
            if (EventSystem is not { IsActiveAndEnabled: true, Selected: { } selected })
                return;
            var stroke = keyboard.Strokes[i];
            EventKinds.Type.Send(selected, new TypeEventData(EventSystem, stroke));
            if (stroke is { Key: KeyCode.Enter or KeyCode.KeypadEnter, IsRepeat: false })
                EventKinds.Submit.Send(selected, new EventData(EventSystem));
        }
    }
}
