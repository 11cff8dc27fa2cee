/*
 * Chooses the observer class by the platform's name and adds it to the given object, so the
 * observer lives on that object as a component.
 */
using Kivo.Logger;

namespace Modules.Common.Observers;

/// <summary>Adds the observer that fits the running platform.</summary>
public sealed class ApplicationEventObserverFactory : IApplicationEventObserverFactory
{
    private static readonly ILog Logger = LogManager.GetLogger<ApplicationEventObserverFactory>();

    public IApplicationEventObserver Create(EngineObject engineObject)
    {
        // The names have to match exactly, letter case included; any other name gets the default
        // observer.
        ApplicationEventObserver observer = engineObject.World.Platform.Name switch
        {
            "iOS" => engineObject.AddComponent<IOSApplicationEventObserver>(),
            "Android" => engineObject.AddComponent<AndroidApplicationEventObserver>(),
            _ => engineObject.AddComponent<DefaultApplicationEventObserver>(),
        };
        Logger.Debug("Created " + observer.GetType().Name);
        return observer;
    }
}
