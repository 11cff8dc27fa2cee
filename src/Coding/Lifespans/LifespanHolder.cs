using Kivo.Logger;

namespace Programming;

/// <summary>Holds at most one current lifespan, and ends it before the next begins.</summary>
public sealed class LifespanHolder<T>
    where T : class, ILifespan
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(LifespanHolder<>));

    private OnLifespanChanged? onLifespanChanged;

    /// <summary>Called after the current lifespan has ended, and before the new one begins.</summary>
    public delegate void OnLifespanChanged(T? currentValue, T? newValue);

    /// <summary>Writing it neither begins nor ends anything; use <see cref="Set"/> for that.</summary>
    public T? Current { get; set; }

    public void Set(T? newValue)
    {
        if (newValue == Current)
            return;

        var oldValue = Current;
        Try(oldValue, static old => old.EndLifespan(), "Lifespan cleanup exception: ");
        onLifespanChanged?.Invoke(oldValue, newValue);
        Current = newValue;
        Try(newValue, static begun => begun.BeginLifespan(), "Lifespan initialization exception: ");
    }

    public void RegisterOnLifespanChanged(OnLifespanChanged listener) => onLifespanChanged += listener;

    public void UnregisterOnLifespanChanged(OnLifespanChanged listener) => onLifespanChanged -= listener;

    private static void Try(T? lifespan, Action<T> step, string failure)
    {
        if (lifespan is null)
            return;

        try
        {
            step(lifespan);
        }
        catch (Exception error)
        {
            Logger.Error(failure + error);
        }
    }
}
