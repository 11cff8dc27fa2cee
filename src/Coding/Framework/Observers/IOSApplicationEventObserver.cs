/*
 * Reports both callbacks as focus on iOS: a pause counts as lost focus, and its end as regained
 * focus.
 */
using Kivo.Logger;

namespace Modules.Common.Observers;

internal sealed class IOSApplicationEventObserver : ApplicationEventObserver
{
    protected override ILog Logger { get; } = LogManager.GetLogger<IOSApplicationEventObserver>();

    protected override void OnAppPaused(bool isPaused) => OnAppFocus(!isPaused);

    protected override void OnAppFocus(bool hasFocus) => TellFocus("IOS", hasFocus);
}
