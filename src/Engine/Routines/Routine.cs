/*
 * Runs an iterator from pause to pause, with nested iterators on a stack so that the innermost
 * goes first. RoutineRunner calls Step at the start, and again once IsDue or IsReleased says that
 * the wait is over. Step goes on until a yielded value must be waited for or no iterator is left.
 * Ending, failing and being stopped all lead to End, which cleans up and tells the runner.
 */
using System.Collections;
using Engine.Objects;

namespace Engine.Routines;

/// <summary>A running routine: the handle to stop it by and to wait for it.</summary>
public sealed class Routine : IOperation
{
    private readonly RoutineRunner runner;
    private readonly Stack<IEnumerator> steps = new(1);
    /// <summary>
    /// Set during Step, so that a Stop from the routine's own code leaves the cleaning up to Step.
    /// </summary>
    private bool isStepping;
    private bool isStopped;
    private object? waitingFor;
    private double due;
    private long notBeforeFrame;

    internal Routine(RoutineRunner runner, Component owner, IEnumerator steps)
    {
        this.runner = runner;
        Owner = owner;
        Steps = steps;
        this.steps.Push(steps);
    }

    /// <summary>Ended, failed or stopped.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal IEnumerator Steps { get; }

    /// <summary>
    /// Looks past notBeforeFrame and the phase, so that a waiter can go on in the same pass.
    /// </summary>
    internal bool IsReleased => waitingFor is Routine { IsDone: true };

    /// <summary>Runs on to the next pause.</summary>
    internal void Step()
    {
        isStepping = true;
        try
        {
            while (!isStopped && steps.TryPeek(out var current))
            {
                if (!current.MoveNext())
                {
                    // The outer iterator below goes on in this same call, so a finished inner one
                    // costs no frame.
                    steps.Pop();
                    Dispose(current);
                }
                else if (!isStopped && !GoesOnAtOnce(current.Current))
                {
                    break;
                }
            }
        }
        catch (Exception error)
        {
            runner.Report(error);
            isStopped = true;
        }

        isStepping = false;
        if (isStopped || steps.Count == 0)
            End();
    }

    /// <summary>From inside, the current step runs on to its next pause and is the last.</summary>
    internal void Stop()
    {
        isStopped = true;
        if (!isStepping)
            End();
    }

    /// <summary>Whether its pause is over; a condition that fails ends the routine.</summary>
    internal bool IsDue(in RoutineMoment now)
    {
        try
        {
            // The phase is compared before the pause, so a condition isn't tested again at the end
            // of the frame.
            return now.Frame >= notBeforeFrame && now.IsEndOfFrame == waitingFor is Pause.EndOfFramePause && IsPauseOver(now);
        }
        catch (Exception error)
        {
            runner.Report(error);
            Stop();
            return false;
        }
    }

    private bool GoesOnAtOnce(object? yielded)
    {
        if (yielded is IEnumerator inner)
        {
            steps.Push(inner);
            return true;
        }

        if (yielded is Routine { IsDone: true })
            return true;

        var now = runner.Now;
        waitingFor = yielded;
        // In frame 7, a wait for its end gives 7 unless that phase has begun; then, as for other
        // pauses, it is 8.
        notBeforeFrame = yielded is Pause.EndOfFramePause && !now.IsEndOfFrame ? now.Frame : now.Frame + 1;
        // At game time 10, a pause of 2 is due at 12 and ends in the first frame at or past that.
        if (yielded is Pause.SecondsPause pause)
            due = (pause.IsRealTime ? now.RealTime : now.GameTime) + pause.Length;
        return false;
    }

    private bool IsPauseOver(in RoutineMoment now) => waitingFor switch
    {
        Pause.SecondsPause pause => (pause.IsRealTime ? now.RealTime : now.GameTime) >= due,
        Pause.ConditionPause pause => pause.Condition(),
        IOperation operation => operation.IsDone,
        _ => true,
    };

    private void End()
    {
        if (IsDone)
            return;
        IsDone = true;
        waitingFor = null;
        // Innermost first, so that finally blocks run from the inside out.
        while (steps.TryPop(out var left))
            Dispose(left);
        runner.Ended(this);
    }

    private void Dispose(IEnumerator ended)
    {
        try
        {
            (ended as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            runner.Report(error);
        }
    }
}
