namespace Pivra.Ble.Messages.BootLoader;

/// <summary>Receives the replies of the boot loader.</summary>
public interface UpstreamMessage_Visitor<T>
{
    void handle_EraseFlashResp(EraseFlashResp message, T arg);

    void handle_ProgramFlashDone(ProgramFlashDone message, T arg);

    void handle_InitiateLoaderResp(InitiateLoaderResp message, T arg);

    void handle_GetInfoResp(GetInfoResp message, T arg);

    void handle_GetChecksumResp(GetChecksumResp message, T arg);

    void handle_GetFlashStateResp(GetFlashStateResp message, T arg);
}
