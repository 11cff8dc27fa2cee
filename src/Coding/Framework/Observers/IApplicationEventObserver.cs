namespace Modules.Common.Observers;

/// <summary>
/// Tells when the app goes to the background and comes back. Platforms report either more than once: expect repeats.
/// </summary>
public interface IApplicationEventObserver
{
    event Action? ApplicationPaused;

    event Action? ApplicationResumed;

    void Destroy();
}
