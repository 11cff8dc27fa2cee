namespace KivoDeviceSDK;

/// <param name="OADVersion">The kind of signature.</param>
public sealed record OADSecureFWInformation(
    OADSegmentInformation SegmentInfo, byte OADVersion, uint OADTimeStamp, OADSecureFWInformation.SignPayload OADSignPayload)
{
    public const int Size = 85;

    public sealed record SignPayload(byte[] OADSignerInformation, byte[] OADSignature);
}
