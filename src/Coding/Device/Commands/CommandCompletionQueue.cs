using System.Diagnostics.CodeAnalysis;

namespace KivoDeviceSDK;

/// <summary>
/// What to call when the commands under way end, oldest first. A command whose packet was dropped leaves the queue by
/// itself.
/// </summary>
internal sealed class CommandCompletionQueue
{
    private readonly LinkedList<Element> elements = new();

    public int Count => elements.Count;

    public bool IsEmpty => Count == 0;

    /// <param name="number">Tells which of two commands, also of different ports, was sent first.</param>
    public void Enqueue(ObservablePacketDropFeedback? observable, Action<bool> completionAction, long number = 0) =>
        new Element(elements, observable, completionAction, number).Join();

    /// <summary>None when there aren't so many commands.</summary>
    public long? NumberAt(int index) => elements.ElementAtOrDefault(index)?.Number;

    /// <summary>Takes one out of the middle: those before it are still under way.</summary>
    public Action<bool> DequeueAt(int index)
    {
        var element = elements.ElementAt(index);
        element.Remove();
        return element.CompletionAction;
    }

    public bool TryDequeue([NotNullWhen(true)] out Action<bool>? completionAction)
    {
        var oldest = elements.First?.Value;
        oldest?.Remove();
        completionAction = oldest?.CompletionAction;
        return completionAction != null;
    }

    /// <summary>
    /// Dequeues a command of which the hub has told nothing. Its packet may yet be reported as dropped, which is no
    /// fault: so it goes with all that are sent between the end of a connection and the news of that.
    /// </summary>
    public bool TryGiveUp([NotNullWhen(true)] out Action<bool>? completionAction)
    {
        var observable = elements.First?.Value.Observable;
        var wasThere = TryDequeue(out completionAction);
        observable?.Subscribe(static () => { });
        return wasThere;
    }

    public Action<bool> Dequeue() => TryDequeue(out var completionAction)
        ? completionAction
        : throw new InvalidOperationException("Invalid state: Dequeueing an empty queue.");

    /// <summary>Holds the feedback of its packet, which nobody else keeps alive.</summary>
    private sealed class Element(
        LinkedList<Element> queue, ObservablePacketDropFeedback? observable, Action<bool> completionAction, long number)
    {
        private LinkedListNode<Element>? place;

        public Action<bool> CompletionAction => completionAction;

        public ObservablePacketDropFeedback? Observable => observable;

        public long Number => number;

        public void Join()
        {
            place = queue.AddLast(this);
            observable?.Subscribe(OnDropped);
        }

        public void Remove()
        {
            queue.Remove(place!);
            observable?.Unsubscribe();
        }

        private void OnDropped()
        {
            Remove();
            completionAction(false);
        }
    }
}
