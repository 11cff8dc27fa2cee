using KivoDeviceSDK;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

/// <param name="Binary">Reads the image, when it is needed.</param>
public sealed record DeviceFirmware(
    DeviceFirmware.DeviceFirmwareSystemType SystemType, int DeviceNumber, DeviceFirmware.DeviceFirmwareRevision Revision, Func<byte[]>? Binary) : IDeviceFirmware
{
    /// <summary>With the numbers of <see cref="DeviceSystemType"/>.</summary>
    public enum DeviceFirmwareSystemType
    {
        Unknown = -1,
        MiscKivo = 0,
        KivoMibbet = 1,
        KivoSystem1 = 2,
        KivoSystem2 = 3,
        KivoSkarvel1 = 4,
        KivoSkarvel2 = 5,
        KivoThirdParty1 = 6,
        KivoThirdParty2 = 7,
    }

    public byte[] FirmwareBytes => Binary?.Invoke() ?? [];

    int IDeviceFirmware.SystemDeviceNumber => DeviceNumber;

    DeviceSystemType IDeviceFirmware.SystemType => (DeviceSystemType)SystemType;

    KivoRevision IDeviceFirmware.Revision => new(Revision.MajorVersion, Revision.MinorVersion, Revision.BugFixVersion, Revision.BuildNumber);

    public static DeviceFirmware For(DeviceType hub, Version version, Func<byte[]>? binary) =>
        new((DeviceFirmwareSystemType)hub.DeviceSystemType, hub.SystemDeviceNumber, new(version.Major, version.Minor, version.Build, version.Revision), binary);

    public override string ToString() => $"System Type: {SystemType}, System Device Number: {DeviceNumber}, Revision: {Revision}, Bytes: {FirmwareBytes.Length}";

    public sealed record DeviceFirmwareRevision(int MajorVersion, int MinorVersion, int BugFixVersion, int BuildNumber)
    {
        public override string ToString() => $"{MajorVersion}.{MinorVersion}.{BugFixVersion}.{BuildNumber}";
    }
}
