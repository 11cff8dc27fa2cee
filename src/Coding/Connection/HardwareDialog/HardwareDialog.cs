/*
 * Lists hubs as rows keyed by device ID, and keeps the rows, the device manager's scan and the
 * address lookup in step. Open has to come first: it supplies the lookup and the two questions
 * that AddDevice asks or passes on. From then on state changes from the manager add or refresh
 * rows, dragging a row writes a new order to the lookup, and a new address from the lookup moves
 * the rows. Close takes these subscriptions back, stops the scan and empties the list.
 */
using System.Collections;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using Modules.Common.Features;
using Modules.Common.Lists;
using Programming;

namespace Pivra.Connection;

/// <summary>The list of hubs, in the order of their addresses. It keeps the scan going for as long as it is open.</summary>
public sealed class HardwareDialog : UiComponent, IHardwareDialog, IDeviceListener
{
    /// <summary>
    /// In seconds. The wait starts anew with each call of StartScanRoutine: hubs that disconnect at
    /// 0 and at 1.5 lead to one check, at 3.5.
    /// </summary>
    private const double RescanDelay = 2;

    private static readonly ILog Logger = LogManager.GetLogger<HardwareDialog>();

    /// <summary>
    /// By DeviceID. An entry has to hold a hub for as long as it is in here, since ListedHubs and
    /// UpdatePositions read Device without a check for null.
    /// </summary>
    private readonly Dictionary<string, HardwareDeviceView> displayedDevices = [];
    private IDeviceAddressLookup addresses = null!;
    private Func<IKivoDevice, bool> isAllowedToConnect = null!;
    private Func<bool> multiDeviceSupport = null!;
    private Action? onDialogCloseCallbackExternal;
    private Routine? scanRoutine;

    public event Action? onDialogCloseCallback;

    public event Action? onDialogOpenCallback;

    [Authored]
    public DraggableScrollRect ScrollRect { get; set; } = null!;

    [Authored]
    public Button CloseButton { get; set; } = null!;

    [Authored]
    public Template DeviceViewTemplate { get; set; } = null!;

    [Authored]
    public HardwareDeviceInfo HardwareDeviceInfo { get; set; } = null!;

    public HardwareDialogCanvas HardwareDialogCanvas { get; set; } = null!;

    public IKivoDeviceManager DeviceManager { get; set; } = null!;

    public bool IsEmpty => displayedDevices.Count == 0;

    private IEnumerable<IKivoDevice> ListedHubs => displayedDevices.Values.Select(entry => entry.Device!);

    public void Open(Action? onDialogClose, Func<IKivoDevice, bool> isAllowedToConnect, Func<bool> multiDeviceSupport, IDeviceAddressLookup deviceAddressLookup)
    {
        (addresses, this.isAllowedToConnect, this.multiDeviceSupport) = (deviceAddressLookup, isAllowedToConnect, multiDeviceSupport);
        addresses.OnNewAddress += UpdatePositions;
        // A hub may be both known and in reach. Should two objects share an ID, AddDevice
        // refreshes the row that is there rather than adding a second.
        foreach (var hub in addresses.AllKnownDevices.Union(DeviceManager.Devices))
            AddDevice(hub);
        CleanupInDevices();
        // Subscribed only once the rows are in, so that filling the list can't write an order to
        // the addresses.
        ScrollRect.OnNewElementOrder += OnNewElementOrder;
        onDialogCloseCallbackExternal = onDialogClose;
        Object.SetActive(true);
        DeviceManager.OnDeviceStateUpdated += HandleDeviceStateUpdated;
        // The handler is attached before the scan starts, so hubs that are found at once get their
        // rows too.
        DeviceManager.Scan();
        onDialogOpenCallback?.Invoke();
    }

    public void Close(bool closedByUser)
    {
        ScrollRect.OnNewElementOrder -= OnNewElementOrder;
        DeviceManager.OnDeviceStateUpdated -= HandleDeviceStateUpdated;
        DeviceManager.StopScanning();
        // There is no lookup yet when the dialog is closed without having been opened.
        addresses?.OnNewAddress -= UpdatePositions;
        HardwareDeviceInfo.Close();
        Object.SetActive(false);
        // Goes through a copy of the keys, because RemoveEntry takes them out of the dictionary
        // during the loop.
        foreach (var id in displayedDevices.Keys.ToList())
            RemoveEntry(id);
        onDialogCloseCallback?.Invoke();

        // Cleared before the call: an opener that opens the list again from its callback keeps the
        // new callback, and a second Close doesn't tell it twice.
        var tellOpener = onDialogCloseCallbackExternal;
        onDialogCloseCallbackExternal = null;
        tellOpener?.Invoke();
        if (closedByUser)
            InteractionLifespan.End<HardwareDialogLifeSpan>();
    }

    public void OpenHardwareDeviceInfo(IKivoDevice device) => HardwareDeviceInfo.Open(DeviceManager, device);

    protected override void OnCreated()
    {
        CloseButton.Clicked += () => Close(closedByUser: true);
        ScrollRect.OnRefreshActivated += CleanupInDevices;
    }

    private static bool HasGone(IKivoDevice hub) => hub.State == DeviceState.DisconnectedNotAdvertising;

    private int? AddressOf(IKivoDevice hub) => addresses.TryLookupDeviceAddress(hub, out var address) ? address : null;

    /// <summary>
    /// A hub that isn't allowed gets a row only with the feature for all types of devices. Needs
    /// the fields that Open sets.
    /// </summary>
    private void AddDevice(IKivoDevice hub)
    {
        if (!isAllowedToConnect(hub) && !FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.ConnectToAllTypesOfDevices))
            return;

        if (displayedDevices.TryGetValue(hub.DeviceID, out var listed))
        {
            Logger.Debug("HardwareDialog updating device: " + hub.DeviceID);
            listed.UpdateView(hub);
            return;
        }

        Logger.Debug("HardwareDialog adding device: " + hub.DeviceID);
        var entry = World.Instantiate(DeviceViewTemplate).GetComponent<HardwareDeviceView>()!;
        ScrollRect.AddElement(entry, AddressOf(hub));
        displayedDevices[hub.DeviceID] = entry;
        // Only debug builds hand over a listener; in others the row gets null.
        entry.Initialize(DeviceManager, hub, World.Platform.IsDebugBuild ? this : null, multiDeviceSupport, HardwareDialogCanvas, addresses);
        // Places count from zero, so with 8 devices allowed the last index to drag to is 7.
        ScrollRect.SetMaxDraggableIndex(addresses.GetMaxAllowedDevices() - 1);
    }

    /// <summary>
    /// The ID must be listed; for an unknown one there is no entry, and clearing its Device throws.
    /// </summary>
    private void RemoveEntry(string id)
    {
        displayedDevices.Remove(id, out var entry);
        entry!.Device = null;
        World.Destroy(entry.Object);
    }

    private void UpdatePositions()
    {
        // Works upwards from the lowest address. Hubs without one count as int.MaxValue and come
        // last, in the order they had: addresses 1, none and 0 are handled as 0, 1, none.
        foreach (var (entry, place) in displayedDevices.Values.Select(entry => (entry, place: AddressOf(entry.Device!) ?? int.MaxValue)).OrderBy(pair => pair.place))
            ScrollRect.SetSiblingIndex(entry, place);
    }

    /// <summary>Other children's hubs stand in the list too, and get no address by that.</summary>
    private void OnNewElementOrder(IReadOnlyList<IDraggableView> entries) => addresses.SetKivoDeviceOrder(entries
        .Select(entry => ((HardwareDeviceView)entry).Device)
        .Where(hub => hub is not null && AddressOf(hub) is not null)
        .Index()
        .ToDictionary(place => place.Index, place => place.Item));

    private void HandleDeviceStateUpdated(IKivoDevice hub, DeviceState oldState, DeviceState newState)
    {
        Logger.Debug($"Updated device state for {hub.DeviceID}, old = {oldState}, new = {newState}");
        switch (newState)
        {
            case DeviceState.DisconnectedAdvertising:
                AddDevice(hub);
                break;
            case DeviceState.DisconnectedNotAdvertising:
                // The row stays, showing the new state, until CleanupInDevices drops it on a pull
                // or at the next opening. A hub that was refused has no row.
                displayedDevices.GetValueOrDefault(hub.DeviceID)?.UpdateView();
                StartScanRoutine();
                break;
            case DeviceState.InterrogationFinished:
                StartScanRoutine();
                break;
            case DeviceState.Connecting or DeviceState.Interrogating:
                break;
            default:
                // A state added to DeviceState needs a case above, or its first update throws
                // here.
                throw new ArgumentOutOfRangeException(nameof(newState), newState, "No hub can be in this state.");
        }
    }

    /// <summary>Connecting a hub ends the scan.</summary>
    private void StartScanRoutine()
    {
        StopRoutine(scanRoutine);
        // Close makes the object inactive, so no new scan is planned for a closed list.
        if (IsActiveAndEnabled)
            scanRoutine = StartRoutine(ScanWhenSettled());
    }

    private IEnumerator ScanWhenSettled()
    {
        yield return Pause.Seconds(RescanDelay);
        // Asked after the wait, since by then another scan may be running or a hub connecting,
        // which a scan must not cut into.
        if (DeviceManager.ScanState != DeviceManagerState.Scanning && !DeviceManager.Devices.Any(HardwareDeviceView.IsConnecting))
            DeviceManager.Scan();
    }

    /// <summary>Drops the hubs that have gone. One keeps its address while a hub with a higher one is there, so that programs still find that.</summary>
    private void CleanupInDevices()
    {
        // Goes down from the highest address and stops at the first hub still there. With 0, 2 and
        // 3 gone and 1 present, it removes 3 and 2, and 0 keeps its address.
        addresses.RemoveDevices([.. ListedHubs.Where(hub => AddressOf(hub) is not null).OrderByDescending(AddressOf).TakeWhile(HasGone).Select(hub => hub.DeviceID)]);
        // Looks the addresses up again, so hubs that have just lost theirs go as well. The list is
        // copied because RemoveEntry changes what ListedHubs reads.
        foreach (var hub in ListedHubs.Where(hub => HasGone(hub) && AddressOf(hub) is null).ToList())
            RemoveEntry(hub.DeviceID);
    }
}
