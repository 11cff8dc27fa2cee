/*
 * Identifies a hub model by its family and its number within that family. As a record it compares
 * by value, so the instance that HubType builds at each read equals the matching named one here,
 * and code can branch on it with ==.
 */
namespace KivoDeviceSDK;

public abstract partial class AbstractKivoDevice
{
    /// <summary>A type of hub. A device tells its own with its advertisements.</summary>
    public sealed record DeviceType(DeviceSystemType DeviceSystemType, int SystemDeviceNumber)
    {
        public static DeviceType Hub32 { get; } = new(DeviceSystemType.KivoMibbet, 0);

        public static DeviceType Hub33 { get; } = new(DeviceSystemType.KivoMibbet, 1);

        public static DeviceType Hub64 { get; } = new(DeviceSystemType.KivoSystem1, 0);

        public static DeviceType Hub65 { get; } = new(DeviceSystemType.KivoSystem1, 1);

        public static DeviceType Hub66 { get; } = new(DeviceSystemType.KivoSystem1, 2);

        public static DeviceType Hub67 { get; } = new(DeviceSystemType.KivoSystem1, 3);

        public static DeviceType Hub128 { get; } = new(DeviceSystemType.KivoSkarvel1, 0);

        public override string ToString() =>
            $"DeviceType info: DeviceSystemType: {DeviceSystemType} SystemDeviceNumber: {SystemDeviceNumber}";
    }
}
