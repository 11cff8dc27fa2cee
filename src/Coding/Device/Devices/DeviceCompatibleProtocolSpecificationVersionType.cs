/*
 * Names the protocol generations of devices, with boot loaders apart from hubs.
 */
namespace KivoDeviceSDK;

public enum DeviceCompatibleProtocolSpecificationVersionType
{
    JovDeviceCompatibleProtocolVersionV2x = 0,
    JovDeviceCompatibleProtocolVersionV3x = 1,
    JovDeviceCompatibleProtocolVersionBootLoaderV3x = 2,
    Unknown = 3,
}
