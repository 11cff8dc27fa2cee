namespace KivoDeviceSDK;

/// <summary>The types of hub message, numbered as on the wire.</summary>
public enum MessageType
{
    JovMessageTypeHubProperties = 1,
    JovMessageTypeHubActions = 2,
    JovMessageTypeHubAlerts = 3,
    JovMessageTypeHubAttachedIO = 4,
    JovMessageTypeError = 5,
    JovMessageTypeFirmwareUpdateBootMode = 16,
    JovMessageTypePortInformationRequest = 33,
    JovMessageTypePortModeInformationRequest = 34,
    JovMessageTypePortInputFormatSetupSingle = 65,
    JovMessageTypePortInputFormatSetupCombined = 66,
    JovMessageTypePortInformation = 67,
    JovMessageTypePortModeInformation = 68,
    JovMessageTypePortValueSingle = 69,
    JovMessageTypePortValueCombined = 70,
    JovMessageTypePortInputFormatSingle = 71,
    JovMessageTypePortInputFormatCombined = 72,
    JovMessageTypeVirtualPortSetup = 97,
    JovMessageTypePortOutputCommand = 129,
    JovMessageTypePortOutputCommandFeedback = 130,
    JovMessageTypeHubUnknown = 255,
}
