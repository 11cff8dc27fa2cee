using System.Collections;
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using Modules.Common.Lists;
using Modules.Common.Platform;

namespace Pivra.Connection;

/// <summary>One hub in the list. A tap connects it; once it is connected it can be renamed and switched off.</summary>
public sealed class HardwareDeviceView : DraggableView<IKivoDevice>, IPointerClickHandler, IPointerDownHandler, IPointerUpHandler
{
    public static readonly Color DarkGrayTextColor = Color.FromBytes(53, 53, 53);
    public static readonly Color LightGrayTextColor = Color.FromBytes(179, 179, 179);
    public static readonly Color BlueColor = Color.FromBytes(34, 168, 227);
    public static readonly Color LightBlueColor = Color.FromBytes(41, 202, 255);
    public static readonly Color LightGreenColor = Color.FromBytes(31, 199, 0);

    private const double SecondsToRespond = 0.5;

    private IKivoDeviceManager kivoDeviceManager = null!;
    private IDeviceAddressLookup deviceAddressLookup = null!;
    private IDeviceListener? listener;
    private Func<bool> multiDeviceSupport = null!;
    private Routine? takeOver;

    [Authored]
    public Image ConnectedStatusImage { get; set; } = null!;

    [Authored]
    public Label DeviceNameText { get; set; } = null!;

    [Authored]
    public EngineObject BatteryGroup { get; set; } = null!;

    [Authored]
    public Image BatteryFillerImage { get; set; } = null!;

    [Authored]
    public Image BatteryFrameImage { get; set; } = null!;

    [Authored]
    public Image ReorderIcon { get; set; } = null!;

    [Authored]
    public Button DisconnectButton { get; set; } = null!;

    [Authored]
    public Image Background { get; set; } = null!;

    [Authored]
    public Button EditButton { get; set; } = null!;

    /// <summary>Shown only to an entry that has a listener.</summary>
    [Authored]
    public Button InfoButton { get; set; } = null!;

    /// <summary>Enabled only while the hub is being renamed.</summary>
    [Authored]
    public InputField DeviceNameInputField { get; set; } = null!;

    /// <summary>The entry follows its events for as long as it is set.</summary>
    public IKivoDevice? Device
    {
        get;
        set
        {
            if (field == value)
                return;

            EnableDeviceManagerCallbacks(false);
            field = value;
            EnableDeviceManagerCallbacks(true);
            UpdateView();
        }
    }

    public static bool IsConnecting(IKivoDevice hub) => hub.State is DeviceState.Connecting or DeviceState.Interrogating;

    public void Initialize(
        IKivoDeviceManager deviceManager, IKivoDevice hub, IDeviceListener? infoListener, Func<bool> allowsSeveral, HardwareDialogCanvas canvas, IDeviceAddressLookup addresses)
    {
        (kivoDeviceManager, listener, multiDeviceSupport, deviceAddressLookup) = (deviceManager, infoListener, allowsSeveral, addresses);
        Device = hub;
        deviceManager.RefreshDeviceList();
        DisconnectButton.Clicked += Disconnect;
        EditButton.Clicked += BeginRenaming;
        InfoButton.Clicked += () => listener?.OpenHardwareDeviceInfo(Device!);
        DeviceNameInputField.Filter = name => !DeviceNameInputField.IsEditing || Device?.IsValidDeviceNameLength(name) != false;
        DeviceNameInputField.Ended += EndRenaming;
        ConfigureReorderEvents(ReorderIcon, () => canvas.Scale);
    }

    public void UpdateView(IKivoDevice hub)
    {
        Device = hub;
        UpdateView();
    }

    public void UpdateView()
    {
        if (Device is not { } hub)
            return;

        DrawConnection(hub);
        DrawBattery(hub);
    }

    public void EnableDeviceManagerCallbacks(bool enable)
    {
        if (Device is not { } hub)
            return;

        hub.OnAlertStateUpdated -= OnAlert;
        hub.OnDeviceStateUpdated -= OnState;
        hub.OnBatteryLevelPercentageUpdated -= OnBatteryLevel;
        hub.OnButtonStateUpdated -= OnButton;
        hub.OnNameUpdated -= OnName;
        if (!enable)
            return;

        hub.OnAlertStateUpdated += OnAlert;
        hub.OnDeviceStateUpdated += OnState;
        hub.OnBatteryLevelPercentageUpdated += OnBatteryLevel;
        hub.OnButtonStateUpdated += OnButton;
        hub.OnNameUpdated += OnName;
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (Device is not { State: DeviceState.DisconnectedAdvertising })
            return;

        if (multiDeviceSupport())
            Connect();
        else if (!kivoDeviceManager.Devices.Any(IsConnecting) && !Transform.Parent!.Object.GetComponentsInChildren<HardwareDeviceView>().Exists(IsTakingOver))
            takeOver = StartRoutine(TakeOver());
    }

    public void OnPointerDown(PointerEventData eventData)
    {
    }

    public void OnPointerUp(PointerEventData eventData)
    {
    }

    protected override void OnDestroyed() => Device = null;

    private static bool IsTakingOver(HardwareDeviceView entry) => entry.takeOver is { IsDone: false };

    /// <summary>The one address is free only when the hub that holds it has gone.</summary>
    private IEnumerator TakeOver()
    {
        var others = kivoDeviceManager.DevicesConnected(true);
        others.ForEach(kivoDeviceManager.DisconnectDevice);
        while (others.Exists(hub => hub.State >= DeviceState.Connecting))
            yield return null;
        Connect();

        // Until the radio tells that it connects, a second finger would fetch another hub as well.
        yield return Pause.Seconds(SecondsToRespond);
    }

    private void Connect()
    {
        if (Device is { State: DeviceState.DisconnectedAdvertising } hub && deviceAddressLookup.TryGetAddressForKivoDevice(hub, out _))
            kivoDeviceManager.ConnectToDevice(hub);
    }

    private void Disconnect()
    {
        if (Device is not { State: DeviceState.InterrogationFinished } hub)
            return;

        if (hub.IsBootLoader)
            kivoDeviceManager.DisconnectDevice(hub);
        else
            kivoDeviceManager.RequestDeviceToSwitchOff(hub);
    }

    private void BeginRenaming()
    {
        if (Device is not { IsBootLoader: false })
            return;

        DeviceNameInputField.Enabled = true;
        DeviceNameInputField.Focus();
    }

    /// <summary>A hub keeps its name when it is given none.</summary>
    private void EndRenaming(string name)
    {
        DeviceNameInputField.Enabled = false;
        if (Device is { State: DeviceState.InterrogationFinished } hub && name.Length > 0)
            hub.UpdateDeviceName(name);
        else
            ShowName(Device?.DeviceName);
    }

    private void ShowName(string? name)
    {
        if (name is not null && !DeviceNameInputField.IsEditing)
            DeviceNameInputField.Text = name;
    }

    private void DrawConnection(IKivoDevice hub)
    {
        var (isReady, hasGone) = (hub.State == DeviceState.InterrogationFinished, hub.State == DeviceState.DisconnectedNotAdvertising);
        DisconnectButton.Object.SetActive(isReady);
        BatteryGroup.SetActive(isReady);
        ConnectedStatusImage.Object.SetActive(isReady);
        EditButton.Object.SetActive(isReady);
        InfoButton.Object.SetActive(isReady && listener is not null);
        ReorderIcon.Object.SetActive(isReady && multiDeviceSupport());
        ShowName(hub.DeviceName);

        var style = PlatformUtil.PlatformSettings.PlatformFontStyle;
        DeviceNameText.Style = DeviceNameText.Style with { Italic = hasGone || (style & 2) != 0 };
        DeviceNameInputField.Interactable = !hasGone;
        (DeviceNameText.Color, Background.Color) = hub.State switch
        {
            DeviceState.DisconnectedAdvertising => (DarkGrayTextColor, Color.White),
            DeviceState.DisconnectedNotAdvertising => (LightGrayTextColor, Color.White),
            DeviceState.InterrogationFinished => (Color.White, BlueColor),
            _ => (Color.White, LightBlueColor),
        };
    }

    private void DrawBattery(IKivoDevice hub) =>
        (BatteryFillerImage.FillAmount, BatteryFrameImage.Color) = hub.IsAlertHigh(HubAlertType.LowVoltage) ? (0, new Color(1, 0, 0)) : (hub.BatteryLevel / 100f, Color.White);

    private void OnAlert(IKivoDevice hub, HubAlertType alert, bool isHigh) => DrawBattery(hub);

    private void OnState(IKivoDevice hub, DeviceState oldState, DeviceState newState) => UpdateView();

    private void OnBatteryLevel(IKivoDevice hub, int percent) => DrawBattery(hub);

    /// <summary>So that a child can tell which of many hubs is the one in its hand.</summary>
    private void OnButton(IKivoDevice hub, bool isPressed)
    {
        if (isPressed)
            Background.Color = LightGreenColor;
        else
            UpdateView();
    }

    private void OnName(IKivoDevice hub, string name) => ShowName(name);
}
