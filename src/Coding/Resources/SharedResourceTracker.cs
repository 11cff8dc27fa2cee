/*
 * Keeps a set of owners for each resource, shared through Instance. AddOwner fills the set and
 * RemoveOwner empties it. With two owners, the first removal leaves a count of 1 and stops there;
 * the second reaches 0 and disposes the resource.
 */
using Kivo.Logger;
using Pivra;

namespace Programming;

/// <summary>Knows the owners of every loaded resource, and frees it when the last one gives it up.</summary>
internal sealed class SharedResourceTracker
{
    private static readonly ILog Logger = LogManager.GetLogger<SharedResourceTracker>();
    private static readonly ClassWide<SharedResourceTracker> Shared = new(() => new SharedResourceTracker());

    private readonly Dictionary<IDisposable, HashSet<object>> ownersByResource = [];

    public static SharedResourceTracker Instance => Shared.Value;

    public void AddOwner(IDisposable resource, object owner)
    {
        // Owners are told apart by reference, and one that is added twice counts once, so a single
        // RemoveOwner undoes both.
        if (!ownersByResource.TryGetValue(resource, out var owners))
            ownersByResource[resource] = owners = new HashSet<object>(ReferenceEqualityComparer.Instance);
        owners.Add(owner);
    }

    public void RemoveOwner(IDisposable resource, object owner)
    {
        if (!ownersByResource.TryGetValue(resource, out var owners))
            return;

        owners.Remove(owner);
        if (owners.Count > 0)
            return;

        // The entry goes before the disposal, so a Dispose that calls back into RemoveOwner finds
        // nothing and returns.
        ownersByResource.Remove(resource);
        SafeDispose(resource);
    }

    private static void SafeDispose(IDisposable resource)
    {
        try
        {
            resource.Dispose();
        }
        catch (Exception error)
        {
            Logger.Error("Exception in disposal of resource " + resource, error);
        }
    }
}
