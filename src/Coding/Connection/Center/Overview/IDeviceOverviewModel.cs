/*
 * What the hub list needs besides its view: pictures of hubs, the address book and word of new
 * addresses.
 */
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

internal interface IDeviceOverviewModel : IModel, IHubSpriteConsumer
{
    event Action? NewAddress;

    Sprite? GetSprite(IKivoDevice device);

    IDeviceAddressLookup GetDeviceAddressLookup();
}
