namespace Modules.ConnectionCenter.Tweening.Model;

/// <summary>Leads a value from one end to the other, and can be started again and again.</summary>
internal interface ITweener<T>
{
    /// <summary>After the last value, and before the completion that was given at the start.</summary>
    event Action? OnComplete;

    /// <summary>A tween that is running begins anew.</summary>
    ITweener<T> Start(T from, T to, Action<T> onProgress, Action? onComplete = null);

    /// <summary>Calls nobody.</summary>
    void Stop();

    ITweener<T> OverSeconds(float duration);

    ITweener<T> EvaluatedBy(IEasingEquation easingEquation);

    bool IsCompleted();
}
