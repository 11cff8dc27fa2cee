namespace KivoDeviceSDK;

/// <summary>The download's states and the hub's answers in words, for the log.</summary>
internal static class OADTexts
{
    private const string CannotContinue =
        "OADClient cannot continue. Please connect and discover services and characteristics before calling OADClient init !";

    private static readonly string[] EOAD_STATUS_STRINGS =
    [
        "OAD Succeeded",
        "The downloaded image’s CRC doesn’t match the one expected from the metadata",
        "Flash function failure such as flashOpen/flashRead/flash write/flash erase",
        "The block number of the received packet doesn’t match the one requested, an overflow has occurred.",
        "OAD start command received, while OAD is already is progress",
        "OAD data block received with OAD start process",
        "OAD enable command received without complete OAD image download",
        "Memory allocation fails/ used only for backward compatibility",
        "Image is too big",
        "Stack and flash boundary mismatch, program entry mismatch",
        "Invalid image ID received",
        "BIM/image header/firmware version mismatch",
        "Start OAD process / Image Identify message/image payload authentication/validation fail",
        "Data length extension or OAD control point characteristic not supported",
        "OAD image payload download complete",
        "Internal (target side) error code used to halt the process if a CCCD has not been enabled",
        "OAD Image ID has been tried too many times and has timed out. Device will disconnect.",
    ];

    private static readonly string[] EOAD_STATE_STRINGS =
    [
        "Initializing",
        "Peripheral not connected anymore",
        "OAD Service is missing on peripheral",
        "Ready",
        "Get device type command sent",
        "Got device type response received",
        "OAD block size request sent",
        "OAD block size response received",
        "Header sent",
        "Header OK received",
        "Header FAIL received",
        "OAD Start download process sent",
        "Image transfer in progress",
        "Image transfer failed",
        "Image transfer completed",
        "OAD enable new image command sent",
        "Feedback complete OK",
        "Feedback complete FAILED",
        "Disconnect during download !",
        "Device disconnect, OAD complete !",
        "RSSI getting too low to program !",
    ];

    public static string Status(byte status) => EOAD_STATUS_STRINGS.ElementAtOrDefault(status) ?? $"{status}";

    public static string State(OADClientState state) => EOAD_STATE_STRINGS.ElementAtOrDefault((int)state) ?? $"Unknown state: {state}";

    /// <param name="status">What the hub said was wrong; 0 when it said nothing.</param>
    public static string Failure(OADClientState state, byte status) => state switch
    {
        OADClientState.HeaderFailed =>
            $"Peripheral received header but would not accept, try another image and initialize again ... Peripheral status : {Status(status)}",
        OADClientState.ImageTransferFailed => "Image transfer failed during programming ..." + (status == 0 ? "" : $" {Status(status)}"),
        OADClientState.CompleteFeedbackFailed =>
            "Download to peripheral went OK, but peripheral would not start, please initialize a new OADClient and run the process again !",
        OADClientState.DisconnectedDuringDownload => "Peripheral disconnected during download .. Please try and reconnect",
        OADClientState.PeripheralNotConnected => $"Peripheral is not connected, {CannotContinue}",
        OADClientState.OADServiceMissingOnPeripheral => $"Peripheral is missing the correct characteristics, {CannotContinue}",
        _ => $"Unknown error code during programming ...\nReceived status byte: {status}\n{Status(status)}\n"
            + $"Unknown error code during programming ... State received: {State(state)}",
    };

    public static string Hex(byte[]? bytes) => bytes is { Length: > 0 }
        ? string.Concat($"<{Convert.ToHexString(bytes)}>".Chunk(8).Select(group => new string(group) + (group.Length == 8 ? " " : "")))
        : "NULL";
}
