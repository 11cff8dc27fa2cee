namespace Engine.Objects;

/// <summary>
/// The running components that override one update hook, in update order and then hierarchy order. Steady frames
/// only walk it: it is sorted again after members or the tree have changed.
/// </summary>
internal sealed class HookList(HookRunner hooks)
{
    private readonly List<Component?> members = [];
    private readonly List<Component> joining = [];
    private int sortedFor = -1;
    private bool hasGaps;

    public bool IsEmpty => members.Count == 0 && joining.Count == 0;

    public void Add(Component component) => joining.Add(component);

    public void Remove(Component component)
    {
        if (joining.Remove(component))
            return;

        var index = members.IndexOf(component);
        if (index < 0)
            return;
        members[index] = null;
        hasGaps = true;
    }

    /// <summary>Members that join meanwhile wait for the next run.</summary>
    public void Run(Action<Component> hook)
    {
        Tidy();
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] is { } component)
                hooks.Call(hook, component);
        }
    }

    /// <summary>Hands out what has joined, once, in order, until nothing more joins.</summary>
    public void Drain(Action<Component> hook)
    {
        while (!IsEmpty)
        {
            Run(hook);
            members.Clear();
        }
    }

    private void Tidy()
    {
        if (hasGaps)
        {
            members.RemoveAll(static member => member == null);
            hasGaps = false;
        }

        if (joining.Count > 0)
        {
            members.AddRange(joining);
            joining.Clear();
            sortedFor = -1;
        }

        if (sortedFor == hooks.TreeVersion)
            return;
        hooks.NumberTree();
        members.Sort(static (one, other) => Compare(one!, other!));
        sortedFor = hooks.TreeVersion;
    }

    private static int Compare(Component one, Component other)
    {
        var order = one.Kind.UpdateOrder.CompareTo(other.Kind.UpdateOrder);
        if (order == 0)
            order = one.Object.WalkIndex.CompareTo(other.Object.WalkIndex);
        if (order == 0 && one != other)
            order = one.Object.AllComponents.IndexOf(one).CompareTo(one.Object.AllComponents.IndexOf(other));
        return order;
    }
}
