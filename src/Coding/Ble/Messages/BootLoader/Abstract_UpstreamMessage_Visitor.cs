namespace Pivra.Ble.Messages.BootLoader;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
internal abstract class Abstract_UpstreamMessage_Visitor<T> : UpstreamMessage_Visitor<T>
{
    public virtual void handle_EraseFlashResp(EraseFlashResp message, T arg)
    {
    }

    public virtual void handle_ProgramFlashDone(ProgramFlashDone message, T arg)
    {
    }

    public virtual void handle_InitiateLoaderResp(InitiateLoaderResp message, T arg)
    {
    }

    public virtual void handle_GetInfoResp(GetInfoResp message, T arg)
    {
    }

    public virtual void handle_GetChecksumResp(GetChecksumResp message, T arg)
    {
    }

    public virtual void handle_GetFlashStateResp(GetFlashStateResp message, T arg)
    {
    }
}
