using Modules.Common.Singletons;

namespace Halix;

/// <summary>Leads the child through an activity, from the building instructions to the tutorial.</summary>
public abstract class StateManager : SceneSingleton<StateManager>
{
    public abstract void AbortFlow(bool noConnection);
}
