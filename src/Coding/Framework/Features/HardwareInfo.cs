using KivoDeviceSDK;

namespace Modules.Common.Features;

/// <summary>A row of the developer settings that tells something about the hardware.</summary>
public sealed class HardwareInfo : UiComponent
{
    [Authored]
    public Label DescriptionText { get; set; } = null!;

    [Authored]
    public Label InfoText { get; set; } = null!;

    /// <summary>The rows for what a hub tells about itself.</summary>
    public static (string Description, string Info)[] Describe(KivoDeviceInfo? info) => info is null
        ? [("No device connected", "")]
        :
        [
            ("ManufacturerName: ", info.ManufacturerName ?? ""),
            ("FirmwareRevision: ", info.FirmwareRevision.RevisionString),
            ("HardwareRevision: ", info.HardwareRevision.RevisionString),
            ("RadioFirmwareVersion: ", info.RadioFirmwareVersion ?? ""),
            ("SoftwareRevision: ", info.SoftwareRevision.RevisionString),
        ];

    public void Setup(string description, string infoText)
    {
        Object.Name = description;
        DescriptionText.Text = description;
        InfoText.Text = infoText;
    }
}
