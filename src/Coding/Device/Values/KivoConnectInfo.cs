namespace KivoDeviceSDK;

/// <summary>How an IO device is attached to its hub.</summary>
public sealed class KivoConnectInfo(
    int portID,
    KivoRevision hardwareRevision,
    KivoRevision softwareRevision,
    IOType type,
    bool virtualConnection,
    int portID1,
    int portID2)
{
    public const int FIRST_INTERNAL_PORT_ID = 50;

    public int PortID { get; set; } = portID;

    public KivoRevision HardwareRevision { get; set; } = hardwareRevision;

    public KivoRevision SoftwareRevision { get; set; } = softwareRevision;

    public IOType Type { get; set; } = type;

    /// <summary>Whether the port joins two others, <see cref="PortID1"/> and <see cref="PortID2"/>.</summary>
    public bool VirtualConnection { get; set; } = virtualConnection;

    public int PortID1 { get; set; } = portID1;

    public int PortID2 { get; set; } = portID2;

    /// <summary>Whether the device is built into the hub.</summary>
    public bool IsInternal => PortID >= FIRST_INTERNAL_PORT_ID;
}
