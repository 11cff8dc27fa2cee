namespace Engine.Objects;

/// <summary>
/// The running components that override one update hook, in update order and then hierarchy order. Steady frames
/// only walk it: it is sorted again after members or the tree have changed.
/// </summary>
internal sealed class HookList(HookRunner hooks, HookFlags hook)
{
    private readonly List<Component> members = [];
    private readonly List<Component> joining = [];
    private int sortedFor = -1;
    private bool hasLeavers;

    private bool IsEmpty => members.Count == 0 && joining.Count == 0;

    public void Add(Component component)
    {
        if (component.ListedFor.HasFlag(hook))
            return;
        component.ListedFor |= hook;
        joining.Add(component);
    }

    /// <summary>Called once the component no longer runs; it is passed over from then on and taken out before the next run.</summary>
    public void Remove() => hasLeavers = true;

    /// <summary>Members that join meanwhile wait for the next run.</summary>
    public void Run(Action<Component> call)
    {
        Tidy();
        CallMembers(call);
    }

    /// <summary>
    /// Hands out what has joined, in order, until nothing more joins. What is switched off and on again meanwhile joins
    /// anew, and may so be handed out twice.
    /// </summary>
    public void Drain(Action<Component> call)
    {
        while (!IsEmpty)
        {
            Tidy();
            foreach (var member in members)
                member.ListedFor &= ~hook;
            CallMembers(call);
            members.Clear();
        }
    }

    private void CallMembers(Action<Component> call)
    {
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] is { IsRunning: true } component)
                hooks.Call(call, component);
        }
    }

    private void Tidy()
    {
        if (joining.Count > 0)
        {
            members.AddRange(joining);
            joining.Clear();
            sortedFor = -1;
        }

        if (hasLeavers)
        {
            members.RemoveAll(Leaves);
            hasLeavers = false;
        }

        if (sortedFor == hooks.TreeVersion)
            return;
        members.Sort(Compare);
        sortedFor = hooks.TreeVersion;
    }

    private bool Leaves(Component member)
    {
        if (member.IsRunning)
            return false;
        member.ListedFor &= ~hook;
        return true;
    }

    private static int Compare(Component one, Component other)
    {
        var order = one.Kind.UpdateOrder.CompareTo(other.Kind.UpdateOrder);
        if (order == 0)
            order = TreeOrder.Compare(one.Object, other.Object);
        if (order == 0 && one.Object == other.Object)
            order = one.Object.AllComponents.IndexOf(one).CompareTo(one.Object.AllComponents.IndexOf(other));
        return order;
    }
}
