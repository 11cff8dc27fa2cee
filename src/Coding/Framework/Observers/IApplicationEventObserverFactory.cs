/*
 * Lets callers get an observer without knowing the platform's class.
 */
namespace Modules.Common.Observers;

internal interface IApplicationEventObserverFactory
{
    IApplicationEventObserver Create(EngineObject engineObject);
}
