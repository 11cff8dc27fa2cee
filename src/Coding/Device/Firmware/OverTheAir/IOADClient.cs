namespace KivoDeviceSDK;

/// <summary>Brings new firmware to a hub whose radio chip takes it while the hub runs. Disposed, it hears no more of the hub.</summary>
public interface IOADClient : IDisposable
{
    event Action<IOADClient, OADClientProgressValues>? OnProgressUpdated;

    event Action<IOADClient, OADClientState>? OnProcessStateChanged;

    OADTransferStats TransferStats { get; }

    /// <summary>The type of chip, as the hub has told it at the start of a download.</summary>
    uint OADDeviceID { get; }

    void HandleInterrogationCompleted();

    void StartOAD(IOADImageReader image);

    /// <summary>Gives the download up: a hub that asks for more gets nothing.</summary>
    void StopOAD();
}
