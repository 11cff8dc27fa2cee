namespace KivoDeviceSDK;

/// <summary>What a hub tells about itself.</summary>
public sealed class KivoDeviceInfo
{
    public KivoRevision FirmwareRevision { get; set; } = KivoRevision.Empty;

    public KivoRevision HardwareRevision { get; set; } = KivoRevision.Empty;

    public KivoRevision SoftwareRevision { get; set; } = KivoRevision.Empty;

    public string? ManufacturerName { get; set; }

    public string? RadioFirmwareVersion { get; set; }

    public bool IsEqual(KivoDeviceInfo? other) =>
        other != null
        && FirmwareRevision.Equals(other.FirmwareRevision)
        && HardwareRevision.Equals(other.HardwareRevision)
        && SoftwareRevision.Equals(other.SoftwareRevision)
        && ManufacturerName == other.ManufacturerName
        && RadioFirmwareVersion == other.RadioFirmwareVersion;

    public override string ToString() =>
        $"[KivoDeviceInfo: FW={FirmwareRevision}, HW={HardwareRevision}, SW={SoftwareRevision}, "
        + $"MF={ManufacturerName}, RadioFW={RadioFirmwareVersion}]";
}
