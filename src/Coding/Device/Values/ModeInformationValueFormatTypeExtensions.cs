using static KivoDeviceSDK.KivoModeInformationValueFormatType;

namespace KivoDeviceSDK;

public static class ModeInformationValueFormatTypeExtensions
{
    /// <summary>The bytes that a number of this type takes, 0 for a type that the app doesn't know.</summary>
    public static uint ByteSize(this KivoModeInformationValueFormatType type) => type switch
    {
        JovModeInformationValueFormatType8BIT => 1,
        JovModeInformationValueFormatType16BIT => 2,
        JovModeInformationValueFormatType32BIT or JovModeInformationValueFormatTypeFloat => 4,
        _ => 0,
    };
}
