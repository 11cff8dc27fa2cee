using Pivra;

namespace Programming;

/// <summary>Brings the outputs of all hubs back to rest.</summary>
public abstract class BluetoothDeviceManager
{
    private static readonly ClassWide<BluetoothDeviceManager?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static BluetoothDeviceManager? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void ResetAllOutputs();
}
