namespace Pivra.Ble.Commands;

/// <summary>Runs the routines of BLE code that has no object of its own.</summary>
internal sealed class BleCoroutineRunner : Component
{
    private static readonly KeptComponent<BleCoroutineRunner> Default = new(nameof(BleCoroutineRunner));

    public static BleCoroutineRunner GetDefault() => Default.Get();
}
