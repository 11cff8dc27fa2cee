namespace Bench.Ble;

/// <summary>Stands where the BLE plugin stands, and does nothing.</summary>
internal sealed class SilentPlugin
{
    public SilentPlugin GetInstance() => this;

    public void SetApplication(object application)
    {
    }

    public void HandleMessageFromEngine(string command)
    {
    }
}
