using Modules.Common.Singletons;

namespace Halix;

/// <summary>The only way from one screen to another.</summary>
public abstract class SceneChanger : SceneSingleton<SceneChanger>
{
    /// <summary>From the start of any change until its destination is loaded.</summary>
    public bool IsChanging { get; protected set; }

    /// <summary>From the start of a change behind a loading screen until its very end.</summary>
    public bool ChangeInProgress { get; protected set; }

    /// <summary>Behind the loading panel that was last stored.</summary>
    public abstract void ChangeScene(EScene to);
}
