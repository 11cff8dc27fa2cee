using Modules.Common.Singletons;

namespace Pivra;

/// <summary>The moments that the app wants counted.</summary>
public abstract class Analytics : SceneSingleton<Analytics>
{
    public abstract void TrackSettingsPanelOpened();

    public abstract void TrackSettingsPanelClosed();
}
