namespace Modules.Common.Extensions;

public static class UIBehaviourExtensions
{
    /// <summary>Calls back for each event of this kind on the element. The data must be of the callback's class.</summary>
    public static EventTrigger AddEvent<T>(this UiComponent behaviour, Action<T> callback, EventKind triggerType)
        where T : EventData => behaviour.AddEvent(data => callback((T)data), triggerType);

    public static EventTrigger AddEvent(this UiComponent behaviour, Action<EventData> callback, EventKind triggerType)
    {
        var trigger = behaviour.GetComponent<EventTrigger>() ?? behaviour.Object.AddComponent<EventTrigger>();
        trigger.Add(triggerType, callback);
        return trigger;
    }

    public static void AddEvent(this UiComponent behaviour, Action callback, EventKind triggerType) =>
        behaviour.AddEvent(_ => callback(), triggerType);
}
