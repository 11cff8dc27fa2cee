/*
 * Runs one tween, driven by an update invoker that calls Update with the time passed. Start
 * registers it, and each pass raises step towards 1, puts it through the easing and reports the
 * value that GetLerpValue makes of it. Stop or the end takes it off the invoker, while length and
 * easing stay for the next start.
 */
using Modules.ConnectionCenter.Tweening.Updatable;

namespace Modules.ConnectionCenter.Tweening.Model;

internal abstract class Tweener<T> : ITweener<T>, IUpdatable
{
    private readonly IUpdateInvoker updateInvoker = UpdateInvokerFactory.GetDefault();
    private bool completed;
    private float step;
    /// <summary>
    /// Null before a start and after Stop; onProgressAction is set and cleared together with it.
    /// </summary>
    private Data<T>? data;
    private Action<T>? onProgressAction;
    private Action? onCompleteAction;
    private float seconds = 0.4f;
    private IEasingEquation easing = Easings.SineInOut;

    public event Action? OnComplete;

    public ITweener<T> Start(T from, T to, Action<T> onProgress, Action? onComplete = null)
    {
        (step, completed) = (0, false);
        (data, onProgressAction, onCompleteAction) = (new Data<T>(from, to), onProgress, onComplete);
        updateInvoker.Add(this);
        return this;
    }

    public void Stop()
    {
        (step, completed) = (0, false);
        (data, onProgressAction, onCompleteAction) = (null, null, null);
        updateInvoker.Remove(this);
    }

    public ITweener<T> OverSeconds(float duration)
    {
        seconds = duration;
        return this;
    }

    public ITweener<T> EvaluatedBy(IEasingEquation easingEquation)
    {
        easing = easingEquation;
        return this;
    }

    public bool IsCompleted() => completed;

    public void Update(float deltaTime)
    {
        // Stopped earlier in this very pass.
        if (data is null)
            return;

        // With 0.4 seconds and passes of 0.1, the step rises by 0.25 each time. A length of 0 or
        // less ends in the first pass, without a division.
        step = seconds > 0 ? Math.Clamp(step + deltaTime / seconds, 0, 1) : 1;
        onProgressAction!(GetLerpValue(data, easing.Evaluate(step)));
        // Also leaves after a Stop from within the progress call, which has put step back to 0, so
        // no completion is told.
        if (step < 1)
            return;

        // Comes before the callbacks, so that a tween started anew by one of them stays
        // registered.
        updateInvoker.Remove(this);
        completed = true;
        OnComplete?.Invoke();
        onCompleteAction?.Invoke();
    }

    /// <param name="evaluation">Lies beyond 0 and 1 where the easing overshoots, and then the value does too.</param>
    protected abstract T GetLerpValue(Data<T> ends, float evaluation);
}
