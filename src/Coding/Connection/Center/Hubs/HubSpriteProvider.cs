/*
 * Finds the picture for a hub in the rows given at construction. The overloads narrow a device to
 * its system type and number, and these to a HubType, whose row gives the path that Load reads. A
 * type unknown to HubTypeOf becomes Generic, and a HubType without a row gives null.
 */
using Cardboard;
using KivoDeviceSDK;
using Pivra;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

public sealed class HubSpriteProvider(params HubIndicatorMap[] hubIndicatorMaps) : IHubSpriteProvider
{
    public IReadOnlyList<HubIndicatorMap> HubIndicatorMaps => hubIndicatorMaps;

    public Sprite? GetSprite(HubType hub) => Load(RowOf(hub)?.Sprite);

    public Sprite? GetSprite(DeviceSystemType type, int deviceNumber) => GetSprite(HubTypeOf(new(type, deviceNumber)));

    public Sprite? GetSprite(IKivoDevice device) => GetSprite(device.SystemType, device.SystemDeviceNumber);

    /// <summary>
    /// With the rows of CenterPictures, a ready Hub65 gives Unplugged, while Hub64 has no picture
    /// for readiness and falls back to Hub.
    /// </summary>
    public Sprite? GetSprite(HubType hub, bool isFirmwareUpdateReady) =>
        RowOf(hub) is { } row ? Load((isFirmwareUpdateReady ? row.ReadySprite : row.NotReadySprite) ?? row.Sprite) : null;

    /// <summary>
    /// An unknown type takes the plain Generic picture, even if the Generic row has pictures for
    /// readiness.
    /// </summary>
    public Sprite? GetSprite(DeviceSystemType type, int deviceNumber, bool isFirmwareUpdateReady) =>
        HubTypeOf(new(type, deviceNumber)) is not HubType.Generic and var hub ? GetSprite(hub, isFirmwareUpdateReady) : GetSprite(HubType.Generic);

    public Sprite? GetSprite(IKivoDevice device, bool isFirmwareUpdateReady) => GetSprite(device.SystemType, device.SystemDeviceNumber, isFirmwareUpdateReady);

    private static HubType HubTypeOf(DeviceType type) =>
        type == DeviceType.Hub64 ? HubType.Hub64
        : type == DeviceType.Hub65 ? HubType.Hub65
        : type == DeviceType.Hub66 ? HubType.Hub66
        : type == DeviceType.Hub128 ? HubType.Hub128
        : HubType.Generic;

    private static Sprite? Load(string? path) => path is null ? null : App.World.Sprite(path);

    /// <summary>
    /// The first row wins if a type is listed twice.
    /// </summary>
    private HubIndicatorMap? RowOf(HubType hub) => Array.Find(hubIndicatorMaps, row => row.Hub == hub);
}
