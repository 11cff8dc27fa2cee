using System.Diagnostics.CodeAnalysis;

namespace KivoDeviceSDK;

/// <summary>
/// What to call when the commands under way end, oldest first. A command whose packet was dropped leaves the queue by
/// itself.
/// </summary>
public sealed class CommandCompletionQueue
{
    private readonly LinkedList<Element> elements = new();

    public int Count => elements.Count;

    public bool IsEmpty => Count == 0;

    public void Enqueue(ObservablePacketDropFeedback? observable, Action<bool> completionAction) =>
        new Element(elements, observable, completionAction).Join();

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
        LinkedList<Element> queue, ObservablePacketDropFeedback? observable, Action<bool> completionAction)
    {
        private LinkedListNode<Element>? place;

        public Action<bool> CompletionAction => completionAction;

        public ObservablePacketDropFeedback? Observable => observable;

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
