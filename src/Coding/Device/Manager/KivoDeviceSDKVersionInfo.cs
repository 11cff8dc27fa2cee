namespace KivoDeviceSDK;

/// <summary>The version of the device layer, and the hub firmware that it was tested with.</summary>
public sealed class KivoDeviceSDKVersionInfo(
    string version, string buildNumber, string commit, string v2FirmwareVersion, string v3FirmwareVersion)
{
    public string Version { get; set; } = version;

    public string BuildNumber { get; set; } = buildNumber;

    public string Commit { get; set; } = commit;

    public string V2FirmwareVersion { get; set; } = v2FirmwareVersion;

    public string V3FirmwareVersion { get; set; } = v3FirmwareVersion;

    public override string ToString() =>
        $"[KivoDeviceSDKVersionInfo: Version={Version}, BuildNumber={BuildNumber}, Commit={Commit}, "
        + $"V2FirmwareVersion={V2FirmwareVersion}, V3FirmwareVersion={V3FirmwareVersion}]";
}
