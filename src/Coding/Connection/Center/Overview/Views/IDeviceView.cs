using KivoDeviceSDK;
using Modules.Common.Lists;

namespace Modules.ConnectionCenter.Internal;

/// <summary>A hub's row. Once the hub is connected it can be renamed, and swiped to the left for the button that switches it off.</summary>
public interface IDeviceView
{
    event Action? OnClicked;

    event Action? OnDisconnectClicked;

    event Action<string>? OnUserUpdatedDeviceName;

    void Destroy();

    /// <param name="scale">How many pixels a unit has; asked anew, since the window may be resized.</param>
    void Initialize(Func<float> scale, IDevicesScrollRect scrollRect);

    /// <param name="batteryPercentage">From 0 to 1.</param>
    void UpdateView(string deviceName, DeviceState deviceState, float batteryPercentage, bool isLowBattery);

    /// <summary>So that a child can tell which row is the hub in its hand. Only the next update takes the colour away.</summary>
    void SetPressedState(bool pressed);

    /// <summary>The number and the grip.</summary>
    void ShowIndex(bool show);

    void UpdateIndex(int? value);

    void UpdateName(string name);

    void SetSprite(Sprite? sprite);

    IDraggableView GetDraggableView();

    /// <summary>Slides open a little and back, to show that it can.</summary>
    void TeaseDisconnect();
}
