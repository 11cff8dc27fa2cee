using Engine.Routines;

namespace Engine.Web;

/// <summary>Something that is worked out off the main thread. A routine yields it, then takes its result.</summary>
public sealed class BackgroundJob<T> : IOperation
{
    private readonly Task<T> task;

    internal BackgroundJob(BackgroundWork work, Func<T> compute)
    {
        work.Begin(this);
        task = Task.Run(compute);
        task.ContinueWith(_ => work.End(this), TaskScheduler.Default);
    }

    public bool IsDone => task.IsCompleted;

    /// <summary>Throws what the work has thrown.</summary>
    public T Result => task.GetAwaiter().GetResult();
}
