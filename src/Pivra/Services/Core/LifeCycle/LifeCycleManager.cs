namespace Kivo.Core;

/// <summary>Tells services, which are no components, what the engine tells components.</summary>
public sealed class LifeCycleManager : Component, ILifeCycleService
{
    public event Action? ApplicationQuit;

    public event Action<bool>? ApplicationPause;

    public event Action<bool>? ApplicationFocus;

    protected override void OnAppFocus(bool hasFocus) => ApplicationFocus?.Invoke(hasFocus);

    protected override void OnAppPaused(bool isPaused) => ApplicationPause?.Invoke(isPaused);

    protected override void OnAppQuit() => ApplicationQuit?.Invoke();
}
