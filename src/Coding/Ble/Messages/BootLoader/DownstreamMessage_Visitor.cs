namespace Pivra.Ble.Messages.BootLoader;

/// <summary>Receives the requests to the boot loader.</summary>
public interface DownstreamMessage_Visitor<T>
{
    void handle_EraseFlashReq(EraseFlashReq message, T arg);

    void handle_ProgramFlashData(ProgramFlashData message, T arg);

    void handle_StartAppReq(StartAppReq message, T arg);

    void handle_InitiateLoaderReq(InitiateLoaderReq message, T arg);

    void handle_GetInfoReq(GetInfoReq message, T arg);

    void handle_GetChecksumReq(GetChecksumReq message, T arg);

    void handle_GetFlashStateReq(GetFlashStateReq message, T arg);

    void handle_Disconnect(Disconnect message, T arg);
}
