/*
 * Gives each boot loader handler an empty virtual body, so a subclass writes only those it needs.
 * A message without an override is dropped silently. Handlers return nothing, so results have to
 * travel through the argument or the subclass's own fields.
 */
namespace Pivra.Ble.Messages.BootLoader;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_DownstreamMessage_Visitor<T> : DownstreamMessage_Visitor<T>
{
    public virtual void handle_EraseFlashReq(EraseFlashReq message, T arg)
    {
    }

    public virtual void handle_ProgramFlashData(ProgramFlashData message, T arg)
    {
    }

    public virtual void handle_StartAppReq(StartAppReq message, T arg)
    {
    }

    public virtual void handle_InitiateLoaderReq(InitiateLoaderReq message, T arg)
    {
    }

    public virtual void handle_GetInfoReq(GetInfoReq message, T arg)
    {
    }

    public virtual void handle_GetChecksumReq(GetChecksumReq message, T arg)
    {
    }

    public virtual void handle_GetFlashStateReq(GetFlashStateReq message, T arg)
    {
    }

    public virtual void handle_Disconnect(Disconnect message, T arg)
    {
    }
}
