/*
 * Turns the pause and focus callbacks of the derived classes into two events, and writes the
 * platform and the state to the log.
 */
using Kivo.Logger;

namespace Modules.Common.Observers;

internal abstract class ApplicationEventObserver : Component, IApplicationEventObserver
{
    public event Action? ApplicationPaused;

    public event Action? ApplicationResumed;

    protected abstract ILog Logger { get; }

    public virtual void Destroy()
    {
    }

    protected void TellPaused(string platform, bool isPaused)
    {
        Logger.Debug($"{platform}: Application paused = {isPaused}");
        Raise(isPaused);
    }

    protected void TellFocus(string platform, bool hasFocus)
    {
        Logger.Debug($"{platform}: Application has focus = {hasFocus}");
        Raise(isPaused: !hasFocus);
    }

    /// <summary>
    /// Remembers no earlier state, so equal reports in a row raise the event again; without
    /// subscribers nothing happens.
    /// </summary>
    protected void Raise(bool isPaused) => (isPaused ? ApplicationPaused : ApplicationResumed)?.Invoke();
}
