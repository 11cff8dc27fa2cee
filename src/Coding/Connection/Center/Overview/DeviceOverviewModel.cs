/*
 * Hands the hub list its pictures and the address book that was passed in. Dispose lets go of the
 * pictures alone, and GetSprite then gives null.
 */
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;

namespace Modules.ConnectionCenter;

internal sealed class DeviceOverviewModel(IHubSpriteProvider? pictures, IDeviceAddressLookup deviceAddressLookup) : IDeviceOverviewModel
{
    /// <summary>
    /// Listeners are passed on to the address book itself, so they stay there until they are
    /// removed.
    /// </summary>
    public event Action? NewAddress
    {
        add => deviceAddressLookup.OnNewAddress += value;
        remove => deviceAddressLookup.OnNewAddress -= value;
    }

    public Sprite? GetSprite(IKivoDevice device) => pictures?.GetSprite(device);

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => pictures = hubSpriteProvider;

    public IDeviceAddressLookup GetDeviceAddressLookup() => deviceAddressLookup;

    public void Dispose() => pictures = null;
}
