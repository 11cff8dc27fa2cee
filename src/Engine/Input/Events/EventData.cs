namespace Engine.Input.Events;

/// <summary>What an event tells its handlers. Handlers may write into it, keep it and send it on.</summary>
public class EventData(EventSystem? eventSystem)
{
    public EventSystem? EventSystem => eventSystem;

    /// <summary>Set by a handler that leaves nothing to do for others. Each event starts without it.</summary>
    public bool IsUsed { get; set; }
}
