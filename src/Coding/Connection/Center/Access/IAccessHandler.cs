namespace Modules.ConnectionCenter;

/// <summary>Knows whether the app may scan: that takes Bluetooth, and on Android the location too.</summary>
public interface IAccessHandler : IDisposable
{
    /// <summary>After every report of the system, whether it brings news or not.</summary>
    event Action<IAccessState>? AccessUpdated;

    /// <summary>Has the system ask the user.</summary>
    void RequestAccess();

    bool HasAccessToAll();
}
