namespace Kivo.Core.Tracking;

public interface ISessionHandler
{
    string GetSessionID();

    /// <summary>Starts a new session when the present one is over, and tells whether it did.</summary>
    bool WillCycle();
}
