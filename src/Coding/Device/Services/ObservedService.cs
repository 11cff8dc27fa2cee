using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>A service whose observers can hear of its modes one by one.</summary>
/// <param name="callbacks">By mode; none for a mode of which they don't hear.</param>
public abstract class ObservedService<TService, TObserver>(
    KivoService.Builder builder, ObservedService<TService, TObserver>.Callback?[] callbacks) : KivoService(builder)
    where TService : ObservedService<TService, TObserver>
    where TObserver : class, IKivoServiceDelegate
{
    public delegate void Callback(TObserver observer, TService service, KivoValue? oldValue, KivoValue newValue);

    protected sealed override void NotifySpecificObservers(KivoValue? oldValue, KivoValue newValue)
    {
        if (callbacks.ElementAtOrDefault(newValue.Mode) is { } callback)
            Notify(callback, oldValue, newValue);
        else
            HandleUnobservedMode(newValue.Mode);
    }

    protected virtual void HandleUnobservedMode(int mode)
    {
    }

    protected void Warn(string text) => LogManager.GetLogger(GetType()).Warn(text);

    protected void WarnOfUnknownMode(int mode) => Warn($"Received value update for unknown mode: {mode}");

    private void Notify(Callback callback, KivoValue? oldValue, KivoValue newValue)
    {
        foreach (var observer in Observers)
        {
            if (observer is TObserver interested)
                callback(interested, (TService)this, oldValue, newValue);
        }
    }
}
