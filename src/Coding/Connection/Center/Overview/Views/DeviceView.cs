/*
 * Draws one hub and turns touches into clicks, renames and a sideways slide. Sliding narrows
 * Content, which uncovers the disconnect button. Each drag event is also handed to the list's
 * scroll rect, because the row receives the touch and the list couldn't scroll or refresh
 * otherwise. Initialize must come first, as it supplies that rect and the full width from which
 * slides are measured. DrawState sets isConnected, and only a connected row can slide.
 */
using System.Globalization;
using System.Numerics;
using KivoDeviceSDK;
using Modules.Common.Lists;
using Modules.Common.Platform;
using Modules.ConnectionCenter.Tweening;

namespace Modules.ConnectionCenter.Internal;

public sealed class DeviceView : DraggableView<IKivoDevice>, IDeviceView, IPointerClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    /// <summary>
    /// How much narrower the content gets when it stays open, and also how far it must be pulled
    /// for that.
    /// </summary>
    public const float REMOVE_WIDTH = 220;
    public const float Height = 160;

    public static readonly Color DefaultTextColor = Color.White;
    public static readonly Color DisconnectedAdvertisingTextColor = Color.FromBytes(53, 53, 53);
    public static readonly Color DisconnectedNotAdvertisingTextColor = Color.FromBytes(179, 179, 179);
    public static readonly Color InterrogationFinishedColor = Color.FromBytes(0, 168, 69);
    public static readonly Color ConnectingColor = Color.FromBytes(255, 162, 72);
    public static readonly Color DeviceButtonPressedColor = Color.FromBytes(175, 202, 0);
    public static readonly Color LowVoltageBatteryColor = Color.FromBytes(245, 198, 0);
    public static readonly Color DefaultBatteryColor = Color.White;
    public static readonly Color DisconnectedColor = Color.Clear;
    public static readonly Color ReorderDisconnectedColor = Color.FromBytes(218, 218, 218);
    public static readonly Color ReorderConnectedColor = Color.White;

    /// <summary>
    /// A finger can pull 40 further than the open position; on release the content goes back to
    /// REMOVE_WIDTH.
    /// </summary>
    private const float FurthestSlide = 260;
    private const float TeaseWidth = 60;
    /// <summary>
    /// The bit in PlatformFontStyle that asks for italics.
    /// </summary>
    private const int ItalicStyle = 2;

    private readonly FloatTweener tweener = new();
    private IDevicesScrollRect draggableScrollRect = null!;
    private bool isConnected;
    /// <summary>
    /// Where the content goes when the finger lifts: open if true, closed if false.
    /// </summary>
    private bool isRemoveShown;
    /// <summary>
    /// Set from the beginning of a drag to its end, so that Destroy can end a drag that is still
    /// under way.
    /// </summary>
    private PointerEventData? drag;
    private Vector2 pointerCurrentPos;
    private float initialContentWidth;

    public event Action? OnClicked;

    public event Action? OnDisconnectClicked;

    public event Action<string>? OnUserUpdatedDeviceName;

    [Authored] public Label DeviceNameText { get; set; } = null!;

    /// <summary>Enabled only while the hub is being renamed.</summary>
    [Authored] public InputField DeviceNameInputField { get; set; } = null!;

    [Authored] public Button EditButton { get; set; } = null!;

    [Authored] public Button DisconnectButton { get; set; } = null!;

    [Authored] public EngineObject BatteryGroup { get; set; } = null!;

    [Authored] public Image BatteryFillerImage { get; set; } = null!;

    [Authored] public Image BatteryFrameImage { get; set; } = null!;

    [Authored] public Image Background { get; set; } = null!;

    [Authored] public Image DeviceImage { get; set; } = null!;

    [Authored] public Label AddressNumberText { get; set; } = null!;

    [Authored] public Image ReorderImage { get; set; } = null!;

    /// <summary>Covers the disconnect button until it gets narrower.</summary>
    [Authored] public RectTransform Content { get; set; } = null!;

    /// <summary>
    /// Drops all listeners, so subscribe after this call and not before. Content must have its full
    /// width here, since that is taken as the closed position.
    /// </summary>
    public void Initialize(Func<float> scale, IDevicesScrollRect scrollRect)
    {
        (OnClicked, OnDisconnectClicked, OnUserUpdatedDeviceName) = (null, null, null);
        (draggableScrollRect, initialContentWidth) = (scrollRect, Content.Width);
        ReorderImage.Object.SetActive(false);
        ConfigureReorderEvents(ReorderImage, scale);
    }

    public void UpdateView(string deviceName, DeviceState deviceState, float batteryPercentage, bool isLowBattery)
    {
        UpdateName(deviceName);
        DrawState(deviceState);
        // The battery fills in thirds: 0.2 gives 0.33, 0.5 gives 0.66 and 0.7 gives 0.99. At 1 the
        // product is 1.32, which Min cuts to 1. A low battery shows 0.1 whatever its percentage.
        BatteryFillerImage.FillAmount = isLowBattery ? 0.1f : MathF.Min((MathF.Floor(batteryPercentage * 3) + 1) * 0.33f, 1);
        BatteryFillerImage.Color = BatteryFrameImage.Color = isLowBattery ? LowVoltageBatteryColor : DefaultBatteryColor;
    }

    public void SetPressedState(bool pressed)
    {
        if (pressed)
            Background.Color = DeviceButtonPressedColor;
    }

    public void ShowIndex(bool show)
    {
        AddressNumberText.Object.SetActive(show);
        ReorderImage.Object.SetActive(show);
    }

    /// <summary>
    /// At least two digits, so 3 becomes "03"; no value reads "Err".
    /// </summary>
    public void UpdateIndex(int? value) => AddressNumberText.Text = value?.ToString("D2", CultureInfo.InvariantCulture) ?? "Err";

    public void UpdateName(string name)
    {
        // An update that arrives while the user is typing must not overwrite the text.
        if (!DeviceNameInputField.IsEditing)
            DeviceNameInputField.Text = name;
    }

    public void SetSprite(Sprite? sprite) => (DeviceImage.Sprite, DeviceImage.KeepsAspect) = (sprite, true);

    public IDraggableView GetDraggableView() => this;

    public void TeaseDisconnect()
    {
        var open = initialContentWidth - TeaseWidth;
        // Opens by 60 and, once there, runs back to the full width. A drag that begins meanwhile
        // stops it.
        tweener.OverSeconds(Durations.DRAWER_OPEN).Start(initialContentWidth, open, SetWidth, () => tweener.Start(open, initialContentWidth, SetWidth));
    }

    public void Destroy()
    {
        // A pull may clear away the very row that it holds, and then nobody would tell the list of its end.
        if (drag is not null)
            draggableScrollRect.OnEndDrag(drag);
        World.Destroy(Object);
    }

    public void OnPointerClick(PointerEventData eventData) => OnClicked?.Invoke();

    public void OnBeginDrag(PointerEventData eventData)
    {
        (drag, pointerCurrentPos) = (eventData, eventData.PressPosition);
        // A slide still running would set the width against the finger.
        tweener.Stop();
        draggableScrollRect.OnBeginDrag(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        draggableScrollRect.OnDrag(eventData);
        // Adds the way since the last event to the present width: from 600, a move from x 300 to
        // 250 gives 550.
        var width = Content.Width + eventData.Position.X - pointerCurrentPos.X;
        // Kept up to date even when the row can't slide. Otherwise a hub that gets connected
        // during a drag would make the content jump by the whole way so far.
        pointerCurrentPos = eventData.Position;
        if (!isConnected)
            return;

        // With a full width of 600, the row stays open from 380 down, while the finger can move it
        // between 340 and 600.
        isRemoveShown = width <= initialContentWidth - REMOVE_WIDTH;
        SetWidth(Math.Clamp(width, initialContentWidth - FurthestSlide, initialContentWidth));
    }

    public void OnEndDrag(PointerEventData eventData)
    {
        // Cleared before the list hears of the end. If that makes the list destroy this row,
        // Destroy won't end the same drag again.
        drag = null;
        draggableScrollRect.OnEndDrag(eventData);
        // Slides to one of two resting places, 220 narrower or the full width, from wherever the
        // finger left it.
        if (isConnected)
            tweener.Start(Content.Width, initialContentWidth - (isRemoveShown ? REMOVE_WIDTH : 0), SetWidth);
    }

    protected override void OnCreated()
    {
        DisconnectButton.Clicked += () => OnDisconnectClicked?.Invoke();
        EditButton.Clicked += () =>
        {
            // Both are set, since a name that was entered disables the field, and a hub out of
            // reach makes it not interactable.
            DeviceNameInputField.Interactable = DeviceNameInputField.Enabled = true;
            DeviceNameInputField.Focus();
        };
        DeviceNameInputField.Ended += name =>
        {
            DeviceNameInputField.Enabled = false;
            OnUserUpdatedDeviceName?.Invoke(name);
        };
    }

    /// <summary>
    /// The tweener would otherwise go on setting the width of a row that is gone.
    /// </summary>
    protected override void OnDestroyed() => tweener.Stop();

    private void SetWidth(float width) => Content.SizeDelta = new Vector2(width, Height);

    private void DrawState(DeviceState state)
    {
        isConnected = state == DeviceState.InterrogationFinished;
        // Without a connection there is nothing to disconnect, so the row closes at once. The
        // tweener stops first, or its next step would undo the width set here.
        if (!isConnected)
        {
            tweener.Stop();
            isRemoveShown = false;
            SetWidth(initialContentWidth);
        }

        DisconnectButton.Object.SetActive(isConnected);
        EditButton.Object.SetActive(isConnected);
        BatteryGroup.SetActive(isConnected);
        (Background.Color, ReorderImage.Color, DeviceNameText.Color) = state switch
        {
            DeviceState.DisconnectedAdvertising => (DisconnectedColor, ReorderDisconnectedColor, DisconnectedAdvertisingTextColor),
            DeviceState.DisconnectedNotAdvertising => (DisconnectedColor, ReorderDisconnectedColor, DisconnectedNotAdvertisingTextColor),
            _ => (isConnected ? InterrogationFinishedColor : ConnectingColor, ReorderConnectedColor, DefaultTextColor),
        };

        var hasGone = state == DeviceState.DisconnectedNotAdvertising;
        // Italic for a hub out of reach, or for all hubs where the platform asks for it: a style
        // of 3 has the bit 2 set, a style of 1 doesn't.
        DeviceNameText.Style = DeviceNameText.Style with { Italic = hasGone || (PlatformUtil.PlatformSettings.PlatformFontStyle & ItalicStyle) != 0 };
        if (hasGone)
            DeviceNameInputField.Interactable = false;
    }
}
