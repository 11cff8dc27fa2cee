namespace Kivo.Core;

public interface ILifeCycleService
{
    event Action? ApplicationQuit;

    /// <summary>True when the app pauses, false when it goes on.</summary>
    event Action<bool>? ApplicationPause;

    /// <summary>True when the app gains the focus.</summary>
    event Action<bool>? ApplicationFocus;
}
