/*
 * Shows hubs as rows and keeps their addresses in step with the order of those rows. Known hubs
 * and hubs found by the scan both go through CreateOrUpdateRow, which finds the hub's link by
 * DeviceID or makes one. Order travels both ways: UpdatePositions reads addresses from the address
 * book and moves the rows, while Reorder takes places from dragged rows and WriteOrderBack stores
 * them. Closing the list takes the rows away but keeps the links, so that a reopened list gives
 * them new rows.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Lists;
using Modules.Common.Mvp;
using Modules.ConnectionCenter.Internal;
using Pivra;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

internal sealed class DeviceOverviewPresenter(IViewFactory<IDeviceOverviewView> factory, IDeviceOverviewModel model)
    : ConnectionCenterPresenter<IDeviceOverviewView, IDeviceOverviewModel>(factory, model), IDeviceOverviewPresenter
{
    /// <summary>
    /// Sorts hubs without an address behind all others; as an index it lies beyond the last place.
    /// </summary>
    private const int Last = int.MaxValue;

    private static readonly ILog Logger = LogManager.GetLogger<DeviceOverviewPresenter>();
    /// <summary>
    /// Static, so an override outlives the list that set it. Real is the hub's state at the time of
    /// the override, by which OverrideFor tells whether it still holds.
    /// </summary>
    private static readonly ClassWide<Dictionary<string, (DeviceState Shown, DeviceState Real)>> StateOverrides = new(() => []);

    /// <summary>One for each hub that was ever shown. Only their rows go when the list closes.</summary>
    private readonly List<IDeviceLink> deviceLinks = [];
    private LastingScan? scan;
    private bool scrollViewIsBeingDragged;

    public event Action<IKivoDevice>? RequestConnectToDevice;

    public event Action<IKivoDevice>? RequestDisconnectFromDevice;

    public event Action<Action<IReadOnlyCollection<IKivoDevice>>?>? RequestKnownDevices;

    public void Activate(IKivoDeviceManager kivoDeviceManager, IReadOnlyList<DeviceType> allowedDevices)
    {
        // The list opens before the scan begins, because a hub that is found is put into the view
        // at once.
        Activate(null);
        // A second call while the list is open ends the former scan, which had the former manager
        // and device types.
        scan?.Dispose();
        scan = new LastingScan(kivoDeviceManager, (hub, _) =>
        {
            if (hub.IsConnectionAllowed(allowedDevices))
                CreateOrUpdateRow(hub);
        });
        scan.Begin();
    }

    public override void Activate(Action? onActivated)
    {
        // Only an inactive list is filled. Fill subscribes to the view's events, and doing that
        // twice for one view would handle each of them twice. The base gets null because Fill
        // calls onActivated itself, once the known hubs have their rows.
        if (!IsActivated())
        {
            base.Activate(null);
            Show(() => Fill(onActivated));
            return;
        }

        if (!IsShowing())
            Show(null);

        onActivated?.Invoke();
    }

    public override void Deactivate(Action? onDeactivated)
    {
        // The rows go first, while their view still exists; the base then hides and destroys it.
        Empty();
        base.Deactivate(onDeactivated);
    }

    public override void Dispose()
    {
        Empty();
        deviceLinks.ForEach(link => link.Dispose());
        base.Dispose();
    }

    public void OverrideState(IKivoDevice device, DeviceState overrideState)
    {
        // Remembers the real state next to the forced one. It is kept even when the list is
        // closed, and then shows with the hub's next row.
        StateOverrides.Value[device.DeviceID] = (overrideState, device.State);
        if (IsActivated())
            CreateOrUpdateRow(device);
    }

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => Model.SetHubSpriteProvider(hubSpriteProvider);

    private static int PlaceOf(IDeviceLink link) => link.HasAddress() ? link.Address : Last;

    private static DeviceState? OverrideFor(IKivoDevice hub)
    {
        // An override set while the hub was in DisconnectedAdvertising holds only as long as State
        // is still that. At the first other state the entry is removed, so coming back to the old
        // state doesn't revive it.
        if (StateOverrides.Value.TryGetValue(hub.DeviceID, out var forced) && forced.Real == hub.State)
            return forced.Shown;

        StateOverrides.Value.Remove(hub.DeviceID);
        return null;
    }

    private void Fill(Action? onFilled)
    {
        // Handlers on the view need no removal, since the view is destroyed with the activation.
        // The model lives on, which is why Empty must take UpdatePositions off it.
        View.CloseButtonClicked += () => Deactivate(null);
        View.ElementWasDragged += Reorder;
        View.RefreshRequested += Refresh;
        View.DraggingBegan += () => scrollViewIsBeingDragged = true;
        View.DraggingEnded += () => scrollViewIsBeingDragged = false;
        Model.NewAddress += UpdatePositions;
        RequestKnownDevices?.Invoke(hubs =>
        {
            foreach (var hub in hubs)
                CreateOrUpdateRow(hub);

            // Addresses are looked up only now that the rows exist. It also removes rows of hubs
            // that are out of reach and have no address.
            Refresh();
            onFilled?.Invoke();
        });
    }

    private void Empty()
    {
        scan?.Dispose();
        // A drag cut short by closing might never report its end, and clicks would then be ignored
        // in the reopened list.
        scrollViewIsBeingDragged = false;
        Model.NewAddress -= UpdatePositions;
        deviceLinks.ForEach(link => link.RemoveView());
    }

    private void CreateOrUpdateRow(IKivoDevice hub)
    {
        // Compares IDs and not objects, since the same hub can come back as another object. The
        // link is then moved to the new one and keeps its address and handlers.
        var link = deviceLinks.Find(known => known.Device.DeviceID == hub.DeviceID) ?? AddLink(hub);
        if (link.Device != hub)
            link.Link(hub);

        // Happens to a link whose row was removed, by closing the list or by a refresh; a new link
        // got its row in AddLink.
        if (link.View is null)
            link.SetDeviceView(View.CreateInstance());

        if (!View.ContainsElement(link.View!))
            View.AddElement(link.View!, PlaceOf(link));

        UpdateMaxDraggableIndex();
        link.UpdateView(OverrideFor(hub));
        if (hub.State == DeviceState.InterrogationFinished)
            link.TeaseDisconnect();
    }

    private DeviceLink AddLink(IKivoDevice hub)
    {
        var link = new DeviceLink(hub, View.CreateInstance());
        link.SetDeviceSprite(Model.GetSprite(hub));
        // The handlers read link.Device when clicked and not the hub given here, which Link may
        // have replaced by then. During a drag clicks are ignored, so that a swipe isn't taken for
        // a tap.
        link.OnConnectClicked += () =>
        {
            if (!scrollViewIsBeingDragged && link.Device.State != DeviceState.InterrogationFinished)
                RequestConnectToDevice?.Invoke(link.Device);
        };
        link.OnDisconnectClicked += () =>
        {
            if (!scrollViewIsBeingDragged)
                RequestDisconnectFromDevice?.Invoke(link.Device);
        };
        deviceLinks.Add(link);
        return link;
    }

    private void UpdatePositions()
    {
        if (deviceLinks.Count == 0)
            return;

        foreach (var link in deviceLinks)
            link.SetAddress(Model.GetDeviceAddressLookup().TryLookupDeviceAddress(link.Device, out var address) ? address : null);

        // Goes from the lowest address up, so that placing a row doesn't push away those already
        // placed. With rows C, A, B and addresses A 0, B 1, C 2 the list becomes A, C, B, then A,
        // B, C. Hubs without an address follow at the end.
        foreach (var link in deviceLinks.Where(link => link.View is not null).OrderBy(PlaceOf))
            View.SetSiblingIndex(link.View!, PlaceOf(link));

        // A single address gives no order to show, so numbers and grips appear from two addressed
        // hubs on.
        var areSeveral = deviceLinks.Count(link => link.HasAddress()) >= 2;
        deviceLinks.ForEach(link => link.ShowAddress(areSeveral && link.HasAddress()));
        UpdateMaxDraggableIndex();
    }

    private void Refresh()
    {
        UpdatePositions();
        // The addresses must be up to date before this, or a hub that has just got one would lose
        // its row.
        foreach (var link in deviceLinks.Where(link => link.Device.State == DeviceState.DisconnectedNotAdvertising && !link.HasAddress()))
        {
            Logger.Debug($"Removing view for {link.Device.DeviceName} as it is disconnected and does not have an address.");
            link.RemoveView();
        }

        WriteOrderBack();
    }

    private void Reorder(IReadOnlyList<IDraggableView> rows)
    {
        // Places count from 0: after C is dragged to the front of A, B, C, it has address 0, A 1
        // and B 2. A hub without an address doesn't get one by this.
        foreach (var (place, row) in rows.Index())
            deviceLinks.Find(link => link.View == row && link.HasAddress())?.SetAddress(place);

        WriteOrderBack();
    }

    private void WriteOrderBack()
    {
        var slotted = deviceLinks.Where(link => link.View is not null && link.HasAddress());
        // Each address may occur once only, as ToDictionary throws on a duplicate key. Hubs
        // without a row are left out of the order.
        Model.GetDeviceAddressLookup().SetKivoDeviceOrder(slotted.ToDictionary(link => link.Address, IKivoDevice? (link) => link.Device));
        UpdateMaxDraggableIndex();
    }

    /// <summary>
    /// The highest address in use, for example 2 for addresses 0 and 2, or 0 when no hub has one.
    /// </summary>
    private void UpdateMaxDraggableIndex() => View.SetMaxDraggableIndex(deviceLinks.Where(link => link.HasAddress()).Select(link => link.Address).DefaultIfEmpty().Max());
}
