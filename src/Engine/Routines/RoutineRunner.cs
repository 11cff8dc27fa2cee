/*
 * Keeps a world's routines in one list and goes through it in two kinds of pass, Run and
 * RunEndOfFrame. Start takes a routine to its first pause at once; its later steps come from the
 * passes. Ended routines stay in the list until a pass has gone through it, so indexes hold while
 * a step starts or stops others.
 */
using System.Collections;
using Engine.Objects;

namespace Engine.Routines;

/// <summary>Steps all routines of a world, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly World world;
    private readonly List<Routine> running = [];
    private bool isEndOfFrame;
    private bool hasEnded;

    internal RoutineRunner(World world) => this.world = world;

    internal RoutineMoment Now => new(world.Clock.Frame, world.Clock.Time, world.Clock.RealTime, isEndOfFrame);

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(this, owner, steps);
        if (!owner.IsAlive() || !owner.Object.ActiveInHierarchy)
        {
            world.Log.Error($"A routine can't run on '{owner.Object.Name}', which is inactive. Activate the object first, or start it on World.Runner.");
            routine.Stop();
            return routine;
        }

        // Both lists get the routine before its first step, because that step may already end it,
        // and Ended then takes it off the owner's list.
        running.Add(routine);
        (owner.Routines ??= []).Add(routine);
        routine.Step();
        return routine;
    }

    internal void Stop(Routine? routine) => routine?.Stop();

    internal void Stop(Component owner, IEnumerator? steps) => owner.Routines?.Find(routine => routine.Steps == steps)?.Stop();

    internal void StopAll(Component owner)
    {
        if (owner.Routines is not { Count: > 0 } routines)
            return;
        // Goes through a copy, since each stop removes the routine from the owner's list by way of
        // Ended.
        foreach (var routine in routines.ToArray())
            routine.Stop();
    }

    internal void Run()
    {
        var now = Now;
        hasEnded = false;
        for (var i = 0; i < running.Count; i++)
        {
            if (!running[i].IsDone && running[i].IsDue(now))
                running[i].Step();
        }

        // One round may not do: if C waits for B and B for A, and they were started in that order,
        // the end of A frees B in the first round, and B's end frees C in the second.
        while (hasEnded)
            ReleaseWaiting();
        running.RemoveAll(static routine => routine.IsDone);
    }

    internal void RunEndOfFrame()
    {
        isEndOfFrame = true;
        Run();
        isEndOfFrame = false;
    }

    internal void Ended(Routine routine)
    {
        hasEnded = true;
        routine.Owner.Routines?.Remove(routine);
    }

    internal void Report(Exception error) => world.Log.Write(error);

    /// <summary>Whoever waits for a routine goes on in the frame in which it ends.</summary>
    private void ReleaseWaiting()
    {
        hasEnded = false;
        for (var i = 0; i < running.Count; i++)
        {
            if (!running[i].IsDone && running[i].IsReleased)
                running[i].Step();
        }
    }
}
