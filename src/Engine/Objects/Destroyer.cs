/*
 * Takes things out of the world in two steps: Condemn marks and queues them, and Run finishes the
 * queue later. DestroyNow does both at once. Finishing an object gathers its whole tree, lets the
 * hooks take leave of its components, and then ends components before objects; End marks each as
 * gone and releases it.
 */
namespace Engine.Objects;

/// <summary>Keeps what is marked for destruction until its step in the frame comes.</summary>
internal sealed class Destroyer(World world)
{
    private readonly List<Destroyable> condemned = [];
    private bool hasNested;

    public void Condemn(Destroyable thing)
    {
        if (thing.IsCondemned)
            return;
        if (thing is Transform transform)
            throw new InvalidOperationException($"An object can't be without its place: destroy the object '{transform.Object.Name}' instead of its {thing.GetType().Name}.");

        thing.Stage = LifeStage.Condemned;
        condemned.Add(thing);
        if (thing is not EngineObject left)
            return;
        // This must be asked while the object is marked but its parents may have been marked
        // earlier; only that order makes sorting necessary.
        hasNested |= left.Parent?.IsCondemnedInHierarchy == true;
        // Out of its siblings, it is no longer reached by Collect from above and has to be
        // finished through its own entry.
        left.Transform.LeaveSiblings();
    }

    /// <summary>What the last hooks destroy goes in the same step.</summary>
    public void Run()
    {
        if (hasNested)
            PutDeepestFirst();
        // Hooks may condemn more while this runs. The count is read anew each round, so additions
        // at the end are finished too, where a foreach would throw.
        for (var i = 0; i < condemned.Count; i++)
            Finish(condemned[i]);
        condemned.Clear();
    }

    public void DestroyNow(Destroyable thing)
    {
        Condemn(thing);
        // Its entry stays queued until the next Run, which passes over it because it is gone.
        Finish(thing);
    }

    private static void Collect(EngineObject place, List<EngineObject> objects, List<Component> components)
    {
        objects.Add(place);
        components.AddRange(place.AllComponents);
        foreach (var child in place.Transform.Children)
            Collect(child.Object, objects, components);
    }

    private static int DepthOf(Destroyable thing)
    {
        var depth = 0;
        for (var place = (thing as EngineObject)?.Parent; place != null; place = place.Parent)
            depth++;
        // Roots, components and resources have depth 0. The sort is stable, so equals keep the
        // order in which they were marked.
        return depth;
    }

    /// <summary>An object that was marked after one above it no longer goes with that one, which must still answer to it.</summary>
    private void PutDeepestFirst()
    {
        // A parent marked before its child has depth 0 and the child 1, so the child now goes
        // first. The array is filled before the list it reads from is cleared.
        Destroyable[] sorted = [.. condemned.OrderByDescending(DepthOf)];
        condemned.Clear();
        condemned.AddRange(sorted);
        hasNested = false;
    }

    private void Finish(Destroyable thing)
    {
        if (!thing.IsAlive())
            return;

        switch (thing)
        {
            case EngineObject top:
                Finish(top);
                break;
            case Component component:
                Finish(component);
                break;
            default:
                End(thing);
                world.DrawingStamp++;
                break;
        }
    }

    private void Finish(EngineObject top)
    {
        var objects = new List<EngineObject>();
        var components = new List<Component>();
        Collect(top, objects, components);
        // All components take leave before the first is released, so none meets a released
        // neighbour from its own tree.
        world.Hooks.TakeLeave(components);
        foreach (var component in components)
            End(component);
        foreach (var leaving in objects)
            End(leaving);
    }

    private void Finish(Component component)
    {
        world.Hooks.TakeLeave([component]);
        component.Object.AllComponents.Remove(component);
        End(component);
    }

    private void End(Destroyable thing)
    {
        if (!thing.IsAlive())
            return;
        // The stage changes before the release, so a repeated call stops above. An error in
        // Release is logged and the rest still go.
        thing.Stage = LifeStage.Gone;
        try
        {
            thing.Release();
        }
        catch (Exception error)
        {
            world.Log.Write(error);
        }
    }
}
