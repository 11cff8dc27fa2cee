using System.Text;
using static KivoDeviceSDK.OADDefines;

namespace KivoDeviceSDK;

/// <summary>An image in words, for the log.</summary>
internal static class OADImageTexts
{
    private const string Unknown = "Unknown";

    private static readonly (ushort Bit, string Name)[] WirelessStandards =
    [
        (TOAD_WIRELESS_STD_BLE, " [Bluetooth Low Energy]"),
        (TOAD_WIRELESS_STD_802_15_4_SUB_ONE, " [802.15.4 Sub-One]"),
        (TOAD_WIRELESS_STD_802_15_4_2_POINT_4, " [802.15.4 2.4GHz]"),
        (TOAD_WIRELESS_STD_ZIGBEE, " [ZigBee]"),
        (TOAD_WIRELESS_STD_RF4CE, " [RF4CE]"),
        (TOAD_WIRELESS_STD_THREAD, " [Thread]"),
        (TOAD_WIRELESS_STD_EASY_LINK, " [Easy Link]"),
    ];

    public static string Describe(OADImageHeader header)
    {
        var (info, version) = (header.OADImageInformation, header.OADImageSoftwareVersion);
        return $"""
            Image info:
            Image identification: {Encoding.UTF8.GetString(header.OADImageIdentificationValue)}
            Image CRC32: 0x{header.OADImageCRC32:X8}
            Image BIM Version: {header.OADImageBIMVersion}
            Image Header Version: {header.OADImageHeaderVersion}
            Image Wireless Standard: {Wireless(header.OADImageWirelessTechnology)}
            Image Information:
              - Image Copy Status: {CopyStatus(info[0])}
              - Image CRC Status: {CrcStatus(info[1])}
              - Image Type: {ImageType(info[2])}
              - Image Number: {info[3]:X2}
            Image Validation: 0x{header.OADImageValidation:X8}
            Image Length: {header.OADImageLength}(0x{header.OADImageLength:X8}) Bytes
            Image Program Entry Address: 0x{header.OADImageProgramEntryAddress:X8}
            Image Software Version: App:{Digits(version[3])}.{Digits(version[2])} Stack: {Digits(version[1])}.{Digits(version[0])}
            Image End Address: 0x{header.OADImageEndAddress:X8}
            Image Header Length: {header.OADImageHeaderLength}(0x{header.OADImageHeaderLength:X8})
            """;
    }

    public static string Describe(OADSection section)
    {
        var info = section.SegmentInfo;
        var (kind, details) = info.OADSegmentType switch
        {
            SEGMENT_TYPE_BOUNDARY_INFO => ("Boundary information", Describe(section.GetDataAsBoundaryInformation())),
            SEGMENT_TYPE_CONTIGUOUS_INFO =>
                ("Contiguous information", $"Entry Address: 0x{section.GetDataAsContiguousImageInformation().OADStackEntryAddress:X8}"),
            SEGMENT_TYPE_SECURITY_INFO => (Unknown, Describe(section.GetDataAsSecurityImageInformation())),
            _ => (Unknown, ""),
        };
        return $"""
            Segment type: {kind} (0x{info.OADSegmentType:X2})
            Wireless Standard:{Wireless(info.OADWirelessTechnology)} 0x{info.OADWirelessTechnology:X4}
            Payload Length: {info.OADPayloadLength} (0x{info.OADPayloadLength:X8})
            {details}


            """;
    }

    public static string VerificationStatus(byte status) => status switch
    {
        TOAD_IMAGE_VERIFICATION_STATUS_FAILED => "Failed",
        TOAD_IMAGE_VERIFICATION_STATUS_SUCCESS => "Success",
        TOAD_IMAGE_VERIFICATION_STATUS_STD => "Default",
        _ => Unknown,
    };

    private static string Describe(OADBoundaryInformation boundary) => $"""
        Stack Entry Address: 0x{boundary.OADBoundaryStackEntryAddress:X8}
        ICALL_STACK0_ADDR: 0x{boundary.OADBoundaryICALL_STACK0_ADDR:X8}
        RAM_START_ADDR: 0x{boundary.OADBoundaryRAM_START_ADDR:X8}
        RAM_END_ADDR: 0x{boundary.OADBoundaryRAM_END_ADDR:X8}
        """;

    private static string Describe(OADSecureFWInformation security)
    {
        var signer = security.OADSignPayload.OADSignerInformation.Select((part, index) => index == 0 ? $"{part}" : $"{part:X2}");
        var signature = security.OADSignPayload.OADSignature.Select((part, index) => $"0x{part:X2}{(index is 16 or 32 or 48 ? "\n" : "")}");
        return $"""
            Security Version: {security.OADVersion} (%@){SignatureKind(security.OADVersion)}
            Time-stamp: {security.OADTimeStamp} (0x{security.OADTimeStamp:X8})
            Sign Payload:{" "}
            Signer Information : {string.Join(',', signer)}
            Signature : {string.Concat(signature)}
            """;
    }

    /// <summary>Names only the first standard that is supported.</summary>
    private static string Wireless(ushort bits) => WirelessStandards.FirstOrDefault(standard => (bits & standard.Bit) == 0).Name ?? "";

    private static string Digits(byte pair) => $"{pair & 0x0F}{pair >> 4}";

    private static string SignatureKind(byte version) => version switch
    {
        1 => "ECDSA P-256 Signature",
        2 => "AES 128-CBC Signature",
        _ => "Reserved",
    };

    private static string CopyStatus(byte status) => status switch
    {
        TOAD_IMAGE_COPY_STATUS_IMAGE_COPIED => "Image copied",
        TOAD_IMAGE_COPY_STATUS_IMAGE_TO_BE_COPIED => "Image to be copied to on-chip flash at location indicated in the image header",
        TOAD_IMAGE_COPY_STATUS_NO_ACTION_NEEDED => "Default status, no action needed",
        _ => Unknown,
    };

    private static string CrcStatus(byte status) => status switch
    {
        TOAD_IMAGE_CRC_STATUS_INVALID => "CRC Invalid (0x00)",
        TOAD_IMAGE_CRC_STATUS_VALID => "CRC Valid (0x01)",
        TOAD_IMAGE_CRC_STATUS_NOT_CALCULATED_YET => "CRC Not Calculated Yet (0x03)",
        _ => Unknown,
    };

    private static string ImageType(byte type) => type switch
    {
        TOAD_IMAGE_TYPE_PERSISTENT_APP => "Persistent Application (0x00)",
        TOAD_IMAGE_TYPE_APP => "Application (0x01)",
        TOAD_IMAGE_TYPE_STACK => "Stack (0x02)",
        TOAD_IMAGE_TYPE_APP_STACK_MERGED => "App + Stack Merged (0x03)",
        TOAD_IMAGE_TYPE_NETWORK_PROC => "Network Processor (0x04)",
        TOAD_IMAGE_TYPE_BLE_FACTORY_IMAGE => "Bluetooth Low Energy Factory Image (0x05)",
        TOAD_IMAGE_TYPE_BIM => "Boot Loader Image (0x06)",
        _ => Unknown,
    };
}
