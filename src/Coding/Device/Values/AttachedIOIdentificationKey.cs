namespace KivoDeviceSDK;

/// <summary>A kind of IO device in one of its versions: all of them have the same modes.</summary>
internal sealed record AttachedIOIdentificationKey(IOType typeID, KivoRevision firmwareRevision, KivoRevision hardwareRevision)
{
    public string getIdentifier() => $"{(int)typeID}-{firmwareRevision}-{hardwareRevision}";
}
