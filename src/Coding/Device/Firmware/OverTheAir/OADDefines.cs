using Pivra.Ble;

namespace KivoDeviceSDK;

/// <summary>The numbers and names of the over-the-air download and of its images.</summary>
internal static class OADDefines
{
    public const byte TOAD_CONTROL_CMD_GET_BLOCK_SIZE = 0x01;
    public const byte TOAD_CONTROL_CMD_START_OAD_PROCESS = 0x03;
    public const byte TOAD_CONTROL_CMD_ENABLE_OAD_IMAGE_CMD = 0x04;
    public const byte TOAD_CONTROL_CMD_GET_DEVICE_TYPE_CMD = 0x10;
    public const byte TOAD_CONTROL_CMD_IMAGE_BLOCK_WRITE_CHAR_RESPONSE = 0x12;

    public const byte EOAD_STATUS_CODE_SUCCESS = 0;
    public const byte EOAD_STATUS_CODE_CRC_ERR = 1;
    public const byte EOAD_STATUS_CODE_FLASH_ERR = 2;
    public const byte EOAD_STATUS_CODE_BUFFER_OFL = 3;
    public const byte EOAD_STATUS_CODE_ALREADY_STARTED = 4;
    public const byte EOAD_STATUS_CODE_NOT_STARTED = 5;
    public const byte EOAD_STATUS_CODE_DL_NOT_COMPLETE = 6;
    public const byte EOAD_STATUS_CODE_NO_RESOURCES = 7;
    public const byte EOAD_STATUS_CODE_IMAGE_TOO_BIG = 8;
    public const byte EOAD_STATUS_CODE_INCOMPATIBLE_IMAGE = 9;
    public const byte EOAD_STATUS_CODE_INVALID_FILE = 10;
    public const byte EOAD_STATUS_CODE_INCOMPATIBLE_FILE = 11;
    public const byte EOAD_STATUS_CODE_AUTH_FAIL = 12;
    public const byte EOAD_STATUS_CODE_EXT_NOT_SUPPORTED = 13;
    public const byte EOAD_STATUS_CODE_DL_COMPLETE = 14;
    public const byte EOAD_STATUS_CODE_CCCD_NOT_ENABLED = 15;
    public const byte EOAD_STATUS_CODE_IMG_ID_TIMEOUT = 16;

    public const string EOAD_IMAGE_INFO_CC2640R2 = "OAD IMG ";
    public const string EOAD_IMAGE_INFO_CC26x2R1 = "CC26x2R1";
    public const string EOAD_IMAGE_INFO_CC13x2R1 = "CC13x2R1";

    public const byte SEGMENT_TYPE_BOUNDARY_INFO = 0;
    public const byte SEGMENT_TYPE_CONTIGUOUS_INFO = 1;
    public const byte SEGMENT_TYPE_SECURITY_INFO = 3;
    public const int SEGMENT_TYPE_OFF_WIRELESS_STD = 1;

    public const ushort TOAD_WIRELESS_STD_BLE = 1;
    public const ushort TOAD_WIRELESS_STD_802_15_4_SUB_ONE = 2;
    public const ushort TOAD_WIRELESS_STD_802_15_4_2_POINT_4 = 4;
    public const ushort TOAD_WIRELESS_STD_ZIGBEE = 8;
    public const ushort TOAD_WIRELESS_STD_RF4CE = 16;
    public const ushort TOAD_WIRELESS_STD_THREAD = 32;
    public const ushort TOAD_WIRELESS_STD_EASY_LINK = 64;

    public const byte TOAD_IMAGE_COPY_STATUS_NO_ACTION_NEEDED = 255;
    public const byte TOAD_IMAGE_COPY_STATUS_IMAGE_TO_BE_COPIED = 254;
    public const byte TOAD_IMAGE_COPY_STATUS_IMAGE_COPIED = 252;

    public const byte TOAD_IMAGE_VERIFICATION_STATUS_STD = 255;
    public const byte TOAD_IMAGE_VERIFICATION_STATUS_SUCCESS = 254;
    public const byte TOAD_IMAGE_VERIFICATION_STATUS_FAILED = 252;

    public const byte TOAD_IMAGE_CRC_STATUS_INVALID = 0;
    public const byte TOAD_IMAGE_CRC_STATUS_VALID = 2;
    public const byte TOAD_IMAGE_CRC_STATUS_NOT_CALCULATED_YET = 3;

    public const byte TOAD_IMAGE_TYPE_PERSISTENT_APP = 0;
    public const byte TOAD_IMAGE_TYPE_APP = 1;
    public const byte TOAD_IMAGE_TYPE_STACK = 2;
    public const byte TOAD_IMAGE_TYPE_APP_STACK_MERGED = 3;
    public const byte TOAD_IMAGE_TYPE_NETWORK_PROC = 4;
    public const byte TOAD_IMAGE_TYPE_BLE_FACTORY_IMAGE = 5;
    public const byte TOAD_IMAGE_TYPE_BIM = 6;

    public static readonly string OAD_SERVICE = OverTheAirUuids.SERVICE.ToLowerInvariant();
    public static readonly string OAD_IMAGE_NOTIFY_CHARACTERISTIC = OverTheAirUuids.IMAGE_NOTIFY.ToLowerInvariant();
    public static readonly string OAD_IMAGE_BLOCK_REQUEST_CHARACTERISTIC = OverTheAirUuids.IMAGE_BLOCK_REQUEST.ToLowerInvariant();
    public static readonly string OAD_COUNT_CHARACTERISTIC = OverTheAirUuids.COUNT.ToLowerInvariant();
    public static readonly string OAD_STATUS_CHARACTERISTIC = OverTheAirUuids.STATUS.ToLowerInvariant();
    public static readonly string OAD_CONTROL_CHARACTERISTIC = OverTheAirUuids.CONTROL.ToLowerInvariant();
}
