namespace Bench.Ble;

/// <summary>Stands where the BLE plugin stands, and only counts.</summary>
internal sealed class SilentPlugin
{
    public int CommandCount { get; private set; }

    public SilentPlugin GetInstance() => this;

    public void SetApplication(object application)
    {
    }

    public void HandleMessageFromEngine(string command) => CommandCount++;
}
