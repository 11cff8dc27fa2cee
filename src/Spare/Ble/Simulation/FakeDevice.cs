namespace Pivra.Ble.Simulation;

/// <summary>One hub of the simulated adapter.</summary>
public sealed class FakeDevice(string name, byte hubID)
{
    public string ID { get; } = Guid.NewGuid().ToString();

    public DeviceVisibilityState VisibilityState { get; } = DeviceVisibilityState.Visible;

    public string Name { get; } = name;

    public Guid ServiceGuid { get; } = new(HubUuids.V3_SERVICE);

    public byte[] ManufacturerData { get; } = [0, hubID, 0, 123, 0, 0];
}
