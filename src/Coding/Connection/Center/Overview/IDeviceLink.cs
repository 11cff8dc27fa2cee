using KivoDeviceSDK;
using Modules.Common.Lists;

namespace Modules.ConnectionCenter.Internal;

/// <summary>Binds a hub to its row, and keeps what the next row must show while it has none.</summary>
internal interface IDeviceLink : IDisposable
{
    event Action? OnConnectClicked;

    event Action? OnDisconnectClicked;

    IKivoDevice Device { get; }

    /// <summary>From 0. Ask <see cref="HasAddress"/> first.</summary>
    int Address { get; }

    IDraggableView? View { get; }

    /// <summary>Destroys the row that it had.</summary>
    void SetDeviceView(IDeviceView view);

    void RemoveView();

    void SetAddress(int? address);

    bool HasAddress();

    void ShowAddress(bool show);

    void UpdateView(DeviceState? stateOverride = null);

    void SetDeviceSprite(Sprite? sprite);

    /// <summary>Follows this object from now on: a hub is another one each time that it comes into reach.</summary>
    void Link(IKivoDevice device);

    void TeaseDisconnect();
}
