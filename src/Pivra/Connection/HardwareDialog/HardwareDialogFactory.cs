using KivoDeviceSDK;

namespace Pivra.Connection;

/// <summary>Keeps the one <see cref="IHardwareDialog"/>.</summary>
public abstract class HardwareDialogFactory
{
    private static readonly ClassWide<HardwareDialogFactory?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static HardwareDialogFactory? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract IHardwareDialog GetHardwareDialog(IKivoDeviceManager deviceManager, int sortingOrder);
}
