/*
 * Reports pause and focus separately on platforms without an observer of their own.
 */
using Kivo.Logger;

namespace Modules.Common.Observers;

internal sealed class DefaultApplicationEventObserver : ApplicationEventObserver
{
    protected override ILog Logger { get; } = LogManager.GetLogger<DefaultApplicationEventObserver>();

    /// <summary>
    /// Raises the event straight away, with no platform callback and no record in the log.
    /// </summary>
    public void ForcePaused() => Raise(isPaused: true);

    public void ForceResumed() => Raise(isPaused: false);

    protected override void OnAppPaused(bool isPaused) => TellPaused("Default", isPaused);

    protected override void OnAppFocus(bool hasFocus) => TellFocus("Default", hasFocus);
}
