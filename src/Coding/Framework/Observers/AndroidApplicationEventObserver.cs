/*
 * Reports both pausing and loss of focus as a pause on Android: focus is inverted and sent through
 * OnAppPaused.
 */
using Kivo.Logger;

namespace Modules.Common.Observers;

internal sealed class AndroidApplicationEventObserver : ApplicationEventObserver
{
    protected override ILog Logger { get; } = LogManager.GetLogger<AndroidApplicationEventObserver>();

    public override void Destroy()
    {
        Logger.Debug("Destroying android application event observer");
        // Removes the whole object that the observer was added to, not just this component.
        World.Destroy(Object);
    }

    protected override void OnAppPaused(bool isPaused) => TellPaused("Android", isPaused);

    protected override void OnAppFocus(bool hasFocus) => OnAppPaused(!hasFocus);
}
