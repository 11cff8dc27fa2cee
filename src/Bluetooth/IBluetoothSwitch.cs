namespace Bluetooth;

/// <summary>A real adapter's power, for any thread.</summary>
public interface IBluetoothSwitch
{
    /// <summary>None while that is being found out, or while it is being switched on.</summary>
    bool? IsOn { get; }

    void TrySwitchOn();
}
