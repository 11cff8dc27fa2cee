using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// Has a hub join two motors of a kind into a pair as soon as both are there, and knows under which number the hub
/// reaches which pair.
/// </summary>
public sealed class KivoVirtualServiceManager
{
    private static readonly ILog Logger = LogManager.GetLogger<KivoVirtualServiceManager>();

    private readonly IKivoDevice device;
    private readonly List<VirtualMapping> mappings = [];
    private readonly HashSet<(uint, uint)> requestedPairs = [];

    public KivoVirtualServiceManager(IKivoDevice device)
    {
        this.device = device;
        Subscribe();
    }

    public void Subscribe() => device.OnServiceConnectionChanged += HandleServiceConnectionChanged;

    public void Unsubscribe() => device.OnServiceConnectionChanged -= HandleServiceConnectionChanged;

    /// <summary>Looks at the motors that came before the hub told its firmware, and with it its port numbers.</summary>
    public void PairAttachedMotors()
    {
        foreach (var service in device.Services)
            HandleServiceConnectionChanged(device, service, connected: true);
    }

    /// <summary>With the connection all pairs are gone.</summary>
    public void ForgetPairs()
    {
        mappings.Clear();
        requestedPairs.Clear();
    }

    public void SetupAppropriateVirtualServices(IKivoDevice? inDevice, IKivoService? newService)
    {
        if (inDevice == null || newService == null)
        {
            Logger.Warn("inDevice or newService is null");
            return;
        }

        if (!DevicePort.IsValidVirtualCandidateTypeForHub(inDevice, newService.ioType) || IsAlreadyPaired(newService))
            return;

        if (DevicePort.GetPotentialVirtualPair(inDevice, newService) is not [var first, var second])
            return;

        var pair = (Math.Min(first, second), Math.Max(first, second));
        if (requestedPairs.Add(pair))
            inDevice.SetupVirtualMotorPair(pair.Item1, pair.Item2);
    }

    public bool IsAlreadyPaired(IKivoService testService)
    {
        if (testService.ConnectInfo.VirtualConnection)
            return true;

        var port = testService.ConnectInfo.PortID;
        return device.Services.Any(service =>
            service.ConnectInfo is { VirtualConnection: true } pair && (pair.PortID1 == port || pair.PortID2 == port));
    }

    public int ExpectedVirtualPortForPortPair(IKivoDevice ofDevice, int[] portPair) =>
        DevicePort.FindDevicePortMap(ofDevice)?.ExpectedVirtualPort(portPair) ?? -1;

    /// <summary>Notes what the hub has joined.</summary>
    public void TryAddMappedVirtualPortPair(IKivoDevice ofDevice, int virtualPort, int[] ports)
    {
        TryRemoveMappedVirtualPortPair(ofDevice, virtualPort);
        mappings.Add(new VirtualMapping(ofDevice, virtualPort, ports));
    }

    public void TryRemoveMappedVirtualPortPair(IKivoDevice ofDevice, int virtualPort) =>
        mappings.RemoveAll(mapping => mapping.Device == ofDevice && mapping.ActualVirtualPort == virtualPort);

    /// <summary>
    /// The number under which the hub reaches the pair that should have the expected one, −1 when it has joined no such
    /// pair.
    /// </summary>
    public int ActualConnectedVirtualPortForExpectedVirtualPort(IKivoDevice ofDevice, int expectedVirtualPort)
    {
        // The kit's own hub always takes the expected numbers.
        if (ofDevice is { SystemType: DeviceSystemType.KivoSystem1, SystemDeviceNumber: 0 })
            return expectedVirtualPort;

        foreach (var mapping in mappings)
        {
            if (mapping.Device.DeviceID == ofDevice.DeviceID
                && ExpectedVirtualPortForPortPair(ofDevice, mapping.PortPair) == expectedVirtualPort)
                return mapping.ActualVirtualPort;
        }

        return -1;
    }

    private void HandleServiceConnectionChanged(IKivoDevice targetDevice, IKivoService service, bool connected)
    {
        if (targetDevice != device)
            return;

        if (connected && service is IKivoMotor or IKivoTachoMotor)
            SetupAppropriateVirtualServices(device, service);
        else if (!connected)
            ForgetRequestsFor((uint)service.ConnectInfo.PortID);
    }

    /// <summary>A motor that comes back has to be joined again.</summary>
    private void ForgetRequestsFor(uint port) =>
        requestedPairs.RemoveWhere(pair => pair.Item1 == port || pair.Item2 == port);
}
