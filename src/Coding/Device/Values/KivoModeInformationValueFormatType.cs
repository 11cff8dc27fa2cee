namespace KivoDeviceSDK;

/// <summary>The type of each number in a reading.</summary>
public enum KivoModeInformationValueFormatType
{
    JovModeInformationValueFormatType8BIT = 0,
    JovModeInformationValueFormatType16BIT = 1,
    JovModeInformationValueFormatType32BIT = 2,
    JovModeInformationValueFormatTypeFloat = 3,
}
