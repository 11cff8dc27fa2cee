namespace Pivra;

/// <summary>An event that happens once. Each handler is called once: when it happens, or at once if it comes later.</summary>
internal sealed class Milestone<T>
    where T : class
{
    private Action<T>? waiting;
    private T? reached;

    public bool IsReached => reached is not null;

    public void Add(Action<T> handler)
    {
        if (reached is null)
            waiting += handler;
        else
            handler(reached);
    }

    public void Remove(Action<T> handler) => waiting -= handler;

    public void Reach(T value)
    {
        var handlers = waiting;
        (reached, waiting) = (value, null);
        handlers?.Invoke(value);
    }
}
