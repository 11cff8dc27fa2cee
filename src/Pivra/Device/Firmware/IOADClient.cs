namespace KivoDeviceSDK;

/// <summary>Brings new firmware to a hub whose radio chip takes it while the hub runs.</summary>
public interface IOADClient
{
    void HandleInterrogationCompleted();
}
