namespace Modules.Common.Observers;

public interface IApplicationEventObserverFactory
{
    IApplicationEventObserver Create(EngineObject engineObject);
}
