using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

public interface IDeviceOverviewModel : IModel, IHubSpriteConsumer
{
    event Action? NewAddress;

    Sprite? GetSprite(IKivoDevice device);

    IDeviceAddressLookup GetDeviceAddressLookup();
}
