using System.Collections.Concurrent;
using Engine.Objects;

namespace Engine.Messages;

/// <summary>
/// Texts for named objects, sent from any thread. They are delivered in order on the main thread, at their place in
/// the frame; what is sent meanwhile waits for the next one.
/// </summary>
public sealed class MessageQueue
{
    /// <summary>Long enough for the answer to an answer, and too short for a device's reports to keep a world awake for good.</summary>
    private const double SecondsAwake = 0.2;

    private readonly World world;
    private readonly ConcurrentQueue<Message> waiting = new();
    private readonly Dictionary<string, EngineObject> receivers = new(StringComparer.Ordinal);

    internal MessageQueue(World world) => this.world = world;

    /// <param name="method">A method with one text parameter, on any component of the object.</param>
    public void Send(string objectName, string method, string text) => waiting.Enqueue(new Message(objectName, method, text));

    internal void Deliver()
    {
        for (var due = waiting.Count; due > 0 && waiting.TryDequeue(out var message); due--)
            Deliver(message);
    }

    private void Deliver(Message message)
    {
        world.StayAwake(SecondsAwake);
        if (FindReceiver(message.ObjectName) is not { } receiver)
        {
            world.Log.Warning($"The message {message.Method} is lost: there is no active object named '{message.ObjectName}'.");
            return;
        }

        var isHeard = false;
        foreach (var component in receiver.Components.ToArray())
            isHeard |= Deliver(message, component);
        if (!isHeard)
            world.Log.Warning($"The message {message.Method} is lost: no component of '{message.ObjectName}' has such a method with one text.");
    }

    private bool Deliver(Message message, Component component)
    {
        try
        {
            if (MessageMethods.Find(component, message.Method) is not { } call)
                return false;
            call(component, message.Text);
        }
        catch (Exception error)
        {
            world.Log.Write(error);
        }

        return true;
    }

    private EngineObject? FindReceiver(string name)
    {
        if (receivers.TryGetValue(name, out var known) && known.IsAlive() && known.Name == name && known.ActiveInHierarchy && !known.IsCondemnedInHierarchy)
            return known;

        receivers.Remove(name);
        var found = world.Find(name);
        if (found != null)
            receivers[name] = found;
        return found;
    }

    private readonly record struct Message(string ObjectName, string Method, string Text);
}
