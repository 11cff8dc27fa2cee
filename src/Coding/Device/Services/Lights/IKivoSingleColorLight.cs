namespace KivoDeviceSDK;

public interface IKivoSingleColorLight : IKivoService
{
    /// <summary>Makes the command for it; nothing happens until it is sent.</summary>
    KivoServiceCommand SetOn(bool on);
}
